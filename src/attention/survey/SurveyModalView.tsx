import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { ATTENTION_ANSWERED } from '@/attention/attentionSlice';
import { PopUp } from '@/attention/PopUp';
import { PopUpButtons } from '@/attention/PopUpButtons';
import { popUpStyles } from '@/attention/popUpStyles';
import { showSaveFailure } from '@/common/alerts/showSaveFailure';
import BodyText from '@/common/components/BodyText';
import KeyboardAwareContainer from '@/common/components/KeyboardAwareContainer';
import { LimitedTextField } from '@/common/fields/LimitedTextField';
import type { PagedCarouselHandle } from '@/common/paging/PagedCarousel';
import { useAppDispatch } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { ControlType, type SurveyQuestion } from './SurveyQuestion';
import { SurveyScaleControl } from './SurveyScaleControl';
import { SurveyThanks } from './SurveyThanks';
import { canContinue, withResponse } from './surveyProgress';
import { skipSurvey, submitSurvey } from './surveys';

interface AnswerProps {
  question: SurveyQuestion;
  onAnswer: (response: string | number) => void;
}

const Answer = ({ question: { questionNum, control, response }, onAnswer }: AnswerProps) => {
  if (control?.type === ControlType.scale) {
    const { minValue, maxValue } = control;
    return <SurveyScaleControl minValue={minValue} maxValue={maxValue} value={response} onPress={onAnswer} />;
  }
  return (
    control && (
      <LimitedTextField
        name={`survey${questionNum}`}
        caption={control.title}
        value={String(response ?? '')}
        onChange={onAnswer}
        placeholder={control.placeholder}
        limit={control.characterLimit}
      />
    )
  );
};

/** Asks the questions of a survey, one card each. */
export const SurveyModalView = ({ surveyData }: { surveyData: readonly SurveyQuestion[] }) => {
  const dispatch = useAppDispatch();
  const [questions, setQuestions] = useState(surveyData);
  const [step, setStep] = useState<'asking' | 'sending' | 'complete'>('asking');
  const carousel = useRef<PagedCarouselHandle>(null);
  const firstUnanswered = questions.findIndex((question) => !canContinue(question));

  const close = () => dispatch(ATTENTION_ANSWERED('survey'));
  const skip = () => {
    // While the answers are being sent, the user only closes the pop-up.
    if (step === 'asking') {
      dispatch(skipSurvey(surveyData));
    }
    close();
  };
  // If sending fails, the answers stay on screen, so that the user can try again.
  const finish = async () => {
    setStep('sending');
    const isSent = await dispatch(submitSurvey(questions));
    setStep(isSent ? 'complete' : 'asking');
    if (!isSent) {
      showSaveFailure();
    }
  };

  if (step === 'complete') {
    return <SurveyThanks onContinue={close} />;
  }

  const card = (question: SurveyQuestion, index: number) => {
    const isLast = index === questions.length - 1;
    return (
      <>
        <KeyboardAwareContainer contentContainerStyle={styles.content} scrollEnabled>
          <BodyText style={popUpStyles.title} isHeading>
            {question.title}
          </BodyText>
          {question.description && <BodyText style={popUpStyles.text}>{question.description}</BodyText>}
          <View style={styles.answer}>
            <Answer
              question={question}
              onAnswer={(response) => {
                // Changes are ignored while the answers are being sent, since they would not reach the server.
                if (step === 'asking') setQuestions(withResponse(questions, question.questionNum, response));
              }}
            />
          </View>
        </KeyboardAwareContainer>
        <PopUpButtons
          confirm={translate(isLast ? 'common.Finish' : 'common.Next')}
          onConfirm={isLast ? finish : () => carousel.current?.snapToNext()}
          isConfirmDisabled={!canContinue(question) || step === 'sending'}
          dismiss={translate('common.Not now')}
          onDismiss={skip}
        />
      </>
    );
  };

  return (
    <PopUp
      items={questions}
      renderItem={card}
      nameOf={({ title }) => title}
      onBack={skip}
      carouselRef={carousel}
      lastPage={firstUnanswered < 0 ? undefined : firstUnanswered}
      testID="survey"
    />
  );
};

const styles = StyleSheet.create({
  content: { gap: scaleModerate(12), paddingHorizontal: scaleModerate(20) },
  answer: { marginTop: scaleModerate(12) },
});
