import { TitledScreen } from '@/common/screens/TitledScreen';
import { translate } from '@/i18n/translate';
import { MessageForm } from '@/settings/support/MessageForm';
import { sendSupport } from '@/settings/support/messages';

export const CustomerSupportScreen = () => (
  <TitledScreen scene="customerSupport" title={translate('common.Contact Us')}>
    <MessageForm
      name="customerSupportForm"
      send={sendSupport}
      placeholder={translate(
        'customerSupportScreen.Tell us how we can help (we will respond directly to your email)',
      )}
      title={translate('customerSupportScreen.Customer Support')}
      success={translate(
        'customerSupportScreen.Support request submitted We will respond as soon as possible Thank you',
      )}
      failure={translate('customerSupportScreen.An error occurred Unable to submit Customer Support request')}
      screen="CustomerSupportScreen"
      event="Submit Support Button Pressed"
    />
  </TitledScreen>
);
