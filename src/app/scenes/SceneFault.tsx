import { StyleSheet, View } from 'react-native';
import { HalvornText, scaleModerate } from 'ui-components';
import type { SceneKey } from '@/app/sceneTree';
import ActionButton from '@/common/buttons/ActionButton';
import ScreenHeader from '@/common/components/ScreenHeader';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import appTypography from '@/common/styles/appTypography';
import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';
import { hasWayBack } from './hasWayBack';

interface SceneFaultProps {
  scene: SceneKey;
  onRetry: () => void;
}

/** What a scene shows that could not be drawn. */
export const SceneFault = ({ scene, onRetry }: SceneFaultProps) => (
  <SafeAreaScreen>
    <ScreenHeader
      lightTheme
      leftIcon="icon24PxArrowLeftBack"
      leftIconFunc={router.pop}
      isLeftHidden={!hasWayBack(scene)}
      isRightHidden
    />
    <View style={styles.content}>
      <HalvornText style={[appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4, styles.text]}>
        {translate('error.Something doesnt look right')}
      </HalvornText>
      <ActionButton primary noFlex buttonStyle={styles.button} onPress={onRetry}>
        {translate('common.Try again')}
      </ActionButton>
    </View>
  </SafeAreaScreen>
);

const styles = StyleSheet.create({
  content: { flex: 1, justifyContent: 'center', padding: scaleModerate(24) },
  text: { textAlign: 'center', marginBottom: scaleModerate(24) },
  button: { marginTop: scaleModerate(12) },
});
