import { StyleSheet, View } from 'react-native';
import { HalvornButton, scaleModerate } from 'ui-components';
import appColors from '@/common/styles/appColors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { startLiveDataSession } from './liveDataActions';
import { selectStartDevicesSelector } from './liveSessionSelectors';
import { liveStyles } from './liveStyles';

interface StartButtonViewProps {
  onPress: () => void;
  disabled: boolean;
  /** Hides the button, but keeps its place free. */
  isHidden: boolean;
}

const StartButtonView = ({ onPress, disabled, isHidden }: StartButtonViewProps) => (
  <View style={[styles.strip, isHidden && styles.hidden]} aria-hidden={isHidden}>
    <HalvornButton
      primary
      noFlex
      icon="play"
      onPress={onPress}
      disabled={disabled || isHidden}
      buttonStyle={liveStyles.tallButton}
      childrenContainerStyle={[liveStyles.tallButton, !disabled && styles.green]}
    >
      {translate('common.Start').toUpperCase()}
    </HalvornButton>
  </View>
);

/** The button that starts the session. It appears once a device has been read. */
export const StartButtonContainer = () => {
  const dispatch = useAppDispatch();
  const { devicesCount, isScanningDevices, hasLiveSessionStarted } =
    useAppSelector(selectStartDevicesSelector);
  return (
    <StartButtonView
      onPress={() => dispatch(startLiveDataSession())}
      disabled={isScanningDevices}
      isHidden={devicesCount <= 0 || hasLiveSessionStarted}
    />
  );
};

const styles = StyleSheet.create({
  strip: {
    paddingHorizontal: scaleModerate(24),
    paddingVertical: scaleModerate(16),
    borderTopWidth: 1,
    borderColor: appColors.GREYS_GREY_5,
  },
  hidden: { opacity: 0 },
  green: { backgroundColor: appColors.SEMANTIC_SUCCESS_GREEN_LIGHT },
});
