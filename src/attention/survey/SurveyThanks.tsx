import { View } from 'react-native';
import { FullScreenDialog } from '@/attention/FullScreenDialog';
import { MainButton } from '@/common/buttons/MainButton';
import { ModSuccessBackground } from '@/common/cards/ModSuccessBackground';
import BodyText from '@/common/components/BodyText';
import confirmationStyles from '@/common/styles/confirmationStyles';
import { translate } from '@/i18n/translate';

/** Fills the whole screen until the user continues. */
export const SurveyThanks = ({ onContinue }: { onContinue: () => void }) => (
  <FullScreenDialog name={translate('surveyModalView.Thank you!')} onBack={onContinue}>
    <ModSuccessBackground testID="surveyThanks">
      <BodyText style={confirmationStyles.title} isHeading>
        {translate('surveyModalView.Thank you!')}
      </BodyText>
      <BodyText style={confirmationStyles.subText}>
        {translate('surveyModalView.Your feedback is important to us')}
      </BodyText>
      <View style={[confirmationStyles.buttonViewStyle, confirmationStyles.lowerButtonStyle]}>
        <MainButton primary onPress={onContinue}>
          {translate('common.Continue')}
        </MainButton>
      </View>
    </ModSuccessBackground>
  </FullScreenDialog>
);
