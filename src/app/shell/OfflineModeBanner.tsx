import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { useOfflineMode } from '@/core/connectivity/useOfflineMode';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { useAnnouncement } from '@/platform/controls/screenReader';
import { useInsets } from '@/platform/screen/insets';

const OfflineText = () => (
  <BodyText style={appTypography.MARK_PRO_LIGHT_THEME_BODY_BODY_2}>
    {translate('error.Offline Mode')}
  </BodyText>
);

/** The bar over every screen while the server cannot be reached. */
export const OfflineModeBanner = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const isOffline = useOfflineMode();
  const language = useAppSelector(({ userData }) => userData.forceRenderLang);
  const { top } = useInsets();
  useAnnouncement(isOffline ? translate('error.Offline Mode') : undefined);

  // The screens below also leave room for the phone's top edge. The negative margin hides that room under the bar.
  const edge = { height: BAR_HEIGHT + top, paddingTop: top, marginBottom: -top };
  return (
    isOffline && (
      <View style={[styles.bar, edge, style]} role="alert" accessibilityLiveRegion="polite">
        <OfflineText key={language} />
      </View>
    )
  );
};

const BAR_HEIGHT = 30;

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: appColors.PRIMARY_HALVORN_ORANGE,
  },
});
