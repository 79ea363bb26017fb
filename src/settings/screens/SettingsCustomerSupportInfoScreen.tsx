import { StyleSheet } from 'react-native';
import { LinkButton, scaleModerate } from 'ui-components';
import { openExternalUrl } from '@/common/alerts/openExternalUrl';
import { PageScroll } from '@/common/screens/PageScroll';
import { TitledScreen } from '@/common/screens/TitledScreen';
import appTypography from '@/common/styles/appTypography';
import Analytics from '@/core/analytics/Analytics';
import { screens } from '@/core/analytics/screens';
import { SupportEmail, SupportUrl } from '@/core/config/AppConfig';
import { parseUrl } from '@/core/serverAddress/parseUrl';
import { translate } from '@/i18n/translate';
import { PictureCard } from '@/settings/components/PictureCard';

const openLink = (url: string, label: string) => () => {
  Analytics.trackEvent(screens.SettingsCustomerSupportInfoScreen, label);
  openExternalUrl(url);
};

const openFAQLink = openLink(SupportUrl, 'Website link pressed');
const openMailLink = openLink(`mailto:${SupportEmail}`, 'Mail link pressed');

/** Links to help outside of the app. */
export const SettingsCustomerSupportInfoScreen = () => (
  <TitledScreen scene="settingsCustomerSupportInfo" title={translate('common.Useful Information')}>
    <PageScroll contentContainerStyle={styles.list}>
      <PictureCard
        picture="FAQs.png"
        title={translate('settingsCustomerSupportInfoScreen.FAQs')}
        titleStyle={styles.title}
        text={translate(
          'settingsCustomerSupportInfoScreen.If you have any questions about Halvorn One, please visit our FAQ page on',
        )}
        link={<LinkButton onPress={openFAQLink}>{parseUrl(SupportUrl)?.host ?? SupportUrl}</LinkButton>}
      />
      <PictureCard
        picture="ContactUs.jpg"
        title={translate('settingsCustomerSupportInfoScreen.Contact Info')}
        titleStyle={styles.title}
        text={translate(
          'settingsCustomerSupportInfoScreen.If you would prefer to get in touch directly via email, you can also reach us at',
        )}
        link={<LinkButton onPress={openMailLink}>{SupportEmail}</LinkButton>}
      />
    </PageScroll>
  </TitledScreen>
);

const styles = StyleSheet.create({
  list: { gap: scaleModerate(16), padding: scaleModerate(16), paddingTop: 0 },
  title: appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_1,
});
