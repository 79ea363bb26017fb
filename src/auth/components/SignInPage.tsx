import type { ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import type { SceneKey } from '@/app/sceneTree';
import KeyboardAwareContainer from '@/common/components/KeyboardAwareContainer';
import ScreenHeader from '@/common/components/ScreenHeader';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import TrackedScreen from '@/common/screens/TrackedScreen';
import { router } from '@/core/router/router';
import { BusyLayer } from './BusyLayer';

interface SignInPageProps {
  /** Under which the visit is reported; also the page's accessibility label. */
  scene: SceneKey;
  title: string;
  backLabel?: string;
  onBack?: () => void;
  /** At the bottom of the screen, or below the content where that is longer. */
  footer?: ReactNode;
  /** Covers the whole page. */
  modal?: ReactNode;
  isBusy?: boolean;
  children: ReactNode;
}

/** The frame of every screen on the way in. */
export const SignInPage = ({
  scene,
  title,
  backLabel,
  onBack = router.pop,
  footer,
  modal,
  isBusy = false,
  children,
}: SignInPageProps) => (
  <TrackedScreen name={scene}>
    <SafeAreaScreen accessibilityLabel={scene}>
      <StatusBar barStyle="light-content" />
      <ScreenHeader
        lightTheme
        headerText={title.toUpperCase()}
        leftIcon="icon24PxArrowLeftBack"
        leftIconFunc={onBack}
        leftAccessibilityLabel={backLabel}
        isRightHidden
      />
      <KeyboardAwareContainer
        scrollEnabled
        bounces={false}
        extraScrollHeight={50}
        contentContainerStyle={styles.content}
      >
        {children}
        {footer && <View style={styles.footer}>{footer}</View>}
      </KeyboardAwareContainer>
    </SafeAreaScreen>
    {modal}
    {isBusy && <BusyLayer />}
  </TrackedScreen>
);

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    paddingHorizontal: scaleModerate(24),
    paddingTop: scaleModerate(12),
    paddingBottom: scaleModerate(24),
  },
  footer: { marginTop: 'auto', paddingTop: scaleModerate(24) },
});
