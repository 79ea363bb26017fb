import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { BusyLayer } from '@/auth/components/BusyLayer';
import { MainButton } from '@/common/buttons/MainButton';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { isSmallScreen } from '@/core/device/deviceChecks';
import { useAppDispatch } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { leaveDemo } from './demoSwitch';
import { useDemoOverlaySize } from './useDemoOverlaySize';

/** Offers to leave the demo, at the bottom of a screen. Outside the demo it shows nothing. */
export const DemoOverlayView = () => {
  const dispatch = useAppDispatch();
  const { height, bottom } = useDemoOverlaySize();
  const isInDemo = height > 0;
  const [isBusy, setIsBusy] = useState(false);

  const leave = async () => {
    setIsBusy(true);
    await dispatch(leaveDemo());
    setIsBusy(false);
  };

  const lineType = isSmallScreen()
    ? appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1
    : appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2;
  return (
    isInDemo && (
      <View style={[styles.container, { height, paddingBottom: bottom + GAP }]} pointerEvents="box-none">
        <LinearGradient colors={SHADE} locations={SHADE_STOPS} style={styles.shade} pointerEvents="none" />
        <BodyText style={[lineType, styles.line]}>
          <BodyText style={[lineType, styles.mode]}>
            {translate('demoOverlayView.Demo mode').toUpperCase()}
          </BodyText>
          {`  ${translate('demoOverlayView.Ready to connect a device?').toUpperCase()}`}
        </BodyText>
        <MainButton primary buttonTestID="leaveDemo" onPress={leave}>
          {translate('common.Get Started')}
        </MainButton>
        {isBusy && <BusyLayer />}
      </View>
    )
  );
};

const GAP = scaleModerate(12);

const SHADE = [`${appColors.PRIMARY_HALVORN_BLACK}00`, appColors.PRIMARY_HALVORN_BLACK] as const;
/** Dark enough behind the first of two lines to keep the text readable. */
const SHADE_STOPS = [0, 0.12] as const;

const styles = StyleSheet.create({
  container: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    justifyContent: 'flex-end',
    paddingHorizontal: scaleModerate(24),
  },
  shade: StyleSheet.absoluteFill,
  line: { marginBottom: scaleModerate(8), textAlign: 'center' },
  mode: { color: appColors.PRIMARY_HALVORN_ORANGE },
});
