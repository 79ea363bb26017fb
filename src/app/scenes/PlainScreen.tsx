import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate } from 'ui-components';
import type { SceneKey } from '@/app/sceneTree';
import { DemoOverlayView } from '@/auth/demo/DemoOverlayView';
import ScreenHeader from '@/common/components/ScreenHeader';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import appColors from '@/common/styles/appColors';
import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';
import { hasWayBack } from './hasWayBack';
import { plainTitles } from './plainTitles';

/** A scene without a screen of its own yet: its title and the way back. */
export const PlainScreen = ({ scene }: { scene: SceneKey }) => (
  <SafeAreaScreen>
    <ScreenHeader
      lightTheme
      headerText={translate(plainTitles[scene] ?? 'common.Details')}
      leftIcon="icon24PxArrowLeftBack"
      leftIconFunc={router.pop}
      isLeftHidden={!hasWayBack(scene)}
      isRightHidden
    />
    <View style={styles.content}>
      <Icon name="stopwatch" size={scaleModerate(56)} color={appColors.GREYS_GREY_4} />
    </View>
    <DemoOverlayView />
  </SafeAreaScreen>
);

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
