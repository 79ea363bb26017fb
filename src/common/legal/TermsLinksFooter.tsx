import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';
import { LegalLink, LegalLinks, LinkSeparator } from './LegalLinks';

const TermsLinksFooter = ({ message }: { message?: string }) => (
  <View style={styles.container}>
    <BodyText style={styles.message}>{message}</BodyText>
    <View style={styles.links}>
      <LegalLinks>
        <View style={styles.first}>
          <LegalLink onPress={() => router.open('settingsEula')}>
            {translate('common.End User Licence Agreement')}
          </LegalLink>
          <BodyText>{', '}</BodyText>
        </View>
        <LegalLink onPress={() => router.open('settingTsAndCs')}>
          {translate('common.Terms and Conditions')}
        </LegalLink>
        <LinkSeparator>{translate('common.and')}</LinkSeparator>
        <LegalLink onPress={() => router.open('settingsPrivacyPolicy')}>
          {translate('common.Privacy Policy')}
        </LegalLink>
      </LegalLinks>
    </View>
  </View>
);

const styles = StyleSheet.create({
  container: {
    justifyContent: 'center',
    marginTop: scaleModerate(20),
  },
  message: {
    ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1,
    textAlign: 'center',
  },
  // Keeps the comma on the same line as its link.
  first: {
    flexDirection: 'row',
    alignItems: 'center',
  },
  links: {
    marginTop: scaleModerate(6),
    marginBottom: scaleModerate(15),
  },
});

export default TermsLinksFooter;
