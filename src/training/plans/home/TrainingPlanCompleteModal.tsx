import { useState } from 'react';
import { TrainingPlanCompleteView, TrophyAnimation } from 'ui-components';
import { ATTENTION_ANSWERED } from '@/attention/attentionSlice';
import { PopUp } from '@/attention/PopUp';
import { saveOrShowError } from '@/common/alerts/saveOrShowError';
import ActionButton from '@/common/buttons/ActionButton';
import { LoaderLayer } from '@/common/components/LoaderLayer';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { useAppDispatch } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { completeTrainingPlan } from '@/training/plans/changeTrainingPlan';
import type { ActiveTrainingPlan } from '@/training/plans/TrainingPlan';
import { getFeedbackItems } from './feedbackItems';

/**
 * Congratulates on a plan whose last day has passed. "Done" completes the plan, and closes the pop-up when the
 * server has saved that. If it fails, the user can close the pop-up. It opens again at the app's next start.
 */
export const TrainingPlanCompleteModal = ({
  activeTrainingPlan: plan,
}: {
  activeTrainingPlan: ActiveTrainingPlan;
}) => {
  const dispatch = useAppDispatch();
  const [step, setStep] = useState<'asking' | 'saving' | 'failed'>('asking');
  const close = () => dispatch(ATTENTION_ANSWERED('trainingPlanComplete'));
  const complete = async (Feedback: string | undefined) => {
    MixpanelInstance.track('Training Plans: Complete Press', { Feedback });
    setStep('saving');
    if (await dispatch(saveOrShowError(completeTrainingPlan(plan.trainingPlanID)))) {
      close();
    } else {
      setStep('failed');
    }
  };
  return (
    <PopUp
      items={[plan]}
      nameOf={() => translate('trainingPlanCommon.congratulations')}
      onBack={() => step === 'failed' && close()}
      testID="test-plan-complete-modal"
      renderItem={({ trainingPlan }) => (
        <>
          <TrainingPlanCompleteView
            animation={<TrophyAnimation />}
            headerText={translate('trainingPlanCommon.congratulations')}
            description={translate('trainingPlanCommon.complete-modal-message', [trainingPlan.title])}
            headingTwoText={translate('trainingPlanCommon.complete-question')}
            feedbackItems={getFeedbackItems()}
            ctaText={translate('common.Done')}
            ctaPress={(chosen) => complete(chosen?.trackingValue)}
          >
            {step === 'failed' && (
              <ActionButton whiteTextOnlyButton onPress={close}>
                {translate('common.Not now').toUpperCase()}
              </ActionButton>
            )}
          </TrainingPlanCompleteView>
          {step === 'saving' && <LoaderLayer />}
        </>
      )}
    />
  );
};
