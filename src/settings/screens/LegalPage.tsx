import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { openExternalUrl } from '@/common/alerts/openExternalUrl';
import HeadingCard from '@/common/cards/HeadingCard';
import BodyText from '@/common/components/BodyText';
import ScreenHeader from '@/common/components/ScreenHeader';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import TrackedScreen from '@/common/screens/TrackedScreen';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';
import { WebPage } from '@/platform/controls/WebPage';

interface LegalPageProps {
  /** The scene's key. */
  name: string;
  title: string;
  url: string;
  /** Called by the back arrow, which otherwise leads to the previous scene. */
  onBackPress?: () => void;
}

/** Styles the legal pages, which hold their plain text in a single `pre` element. */
const STYLE_SCRIPT = `
Object.assign(document.body.style, { padding: '0px', marginLeft: '0px', border: 'none' });
Object.assign(document.querySelector('pre')?.style ?? {}, {
  font: '10pt sans-serif', color: '${appColors.HALVORN_BLACK_101010}CC', lineHeight: '1.6', whiteSpace: 'pre-wrap',
});`;

/** A legal web page, such as the terms of use. */
export const LegalPage = ({ name, title, url, onBackPress = router.pop }: LegalPageProps) => {
  // A build without the page's address has nothing to load.
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>(url ? 'loading' : 'failed');
  return (
    <TrackedScreen name={name}>
      <SafeAreaScreen>
        <ScreenHeader
          headerText={title}
          leftIcon="icon24PxArrowLeftBack"
          leftIconFunc={onBackPress}
          isRightHidden
        />
        <HeadingCard headingText={translate('common.Overview').toUpperCase()} style={styles.card}>
          <View style={styles.page}>
            {state === 'failed' ? (
              <BodyText style={styles.failure}>{translate('error.Failed to Load')}</BodyText>
            ) : (
              <WebPage
                url={url}
                script={STYLE_SCRIPT}
                onLoaded={() => setState('loaded')}
                onFailed={() => setState('failed')}
                onLink={openExternalUrl}
              />
            )}
            {state === 'loading' && (
              <ActivityIndicator
                style={StyleSheet.absoluteFill}
                size="large"
                color={appColors.HALVORN_BLACK_101010}
              />
            )}
          </View>
        </HeadingCard>
      </SafeAreaScreen>
    </TrackedScreen>
  );
};

const styles = StyleSheet.create({
  card: { flex: 1, margin: scaleModerate(16), overflow: 'hidden' },
  page: {
    flex: 1,
    justifyContent: 'center',
    padding: scaleModerate(16),
    backgroundColor: appColors.PRIMARY_HALVORN_WHITE,
  },
  failure: { ...appTypography.MARK_PRO_LIGHT_THEME_BODY_BODY_2, textAlign: 'center' },
});
