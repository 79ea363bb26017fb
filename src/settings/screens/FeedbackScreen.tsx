import { TitledScreen } from '@/common/screens/TitledScreen';
import { translate } from '@/i18n/translate';
import { MessageForm } from '@/settings/support/MessageForm';
import { sendFeedback } from '@/settings/support/messages';

export const FeedbackScreen = () => (
  <TitledScreen scene="feedback" title={translate('common.Share Feedback')}>
    <MessageForm
      name="userFeedbackForm"
      send={sendFeedback}
      placeholder={translate('feedbackScreen.Let us know how we can improve')}
      title={translate('feedbackScreen.User Feedback')}
      success={translate('feedbackScreen.Your feedback was submitted successfully Thank you')}
      failure={translate('feedbackScreen.An error occurred Unable to submit feedback')}
      screen="FeedbackScreen"
      event="Submit Feedback Button Pressed"
    />
  </TitledScreen>
);
