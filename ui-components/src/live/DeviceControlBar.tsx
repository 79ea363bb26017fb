import { StyleSheet, View } from 'react-native';
import { Touchable } from 'ui-components/buttons/Touchable';
import { Icon, type IconName } from 'ui-components/images/Icon';
import { SlideUpModal, type SlideUpModalProps } from 'ui-components/layers/SlideUpModal';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';

interface DeviceControlBarProps
  extends Pick<SlideUpModalProps, 'modalRef' | 'modalMaxHeight' | 'adjustToContentHeight'> {
  turnOffAction: () => void;
  swapAction: () => void;
  assignAction: () => void;
  buzzAction: () => void;
  turnOffText: string;
  swapText: string;
  assignText: string;
  buzzText: string;
}

interface ControlProps {
  icon: IconName;
  text: string;
  onPress: () => void;
  color?: string;
}

const Control = ({ icon, text, onPress, color = uiKitColors.PRIMARY_HALVORN_WHITE }: ControlProps) => (
  <Touchable onPress={onPress} style={styles.control}>
    <View style={styles.button}>
      <Icon name={icon} color={color} />
    </View>
    <HalvornText style={uiKitTypography.LABEL_2}>{text}</HalvornText>
  </Touchable>
);

/** A sheet with commands for the chosen devices. The user can still use the screen behind it. */
export const DeviceControlBar = ({
  turnOffAction,
  swapAction,
  assignAction,
  buzzAction,
  turnOffText,
  swapText,
  assignText,
  buzzText,
  ...sheet
}: DeviceControlBarProps) => (
  <SlideUpModal {...sheet} panGestureEnabled={false} withOverlay={false} withHandle={false}>
    <View style={styles.row}>
      <Control
        icon="power"
        text={turnOffText}
        onPress={turnOffAction}
        color={uiKitColors.SEMANTIC_ALERT_RED_LIGHT}
      />
      <Control icon="swap" text={swapText} onPress={swapAction} />
      <Control icon="add-user" text={assignText} onPress={assignAction} />
      <Control icon="buzz-device" text={buzzText} onPress={buzzAction} />
    </View>
  </SlideUpModal>
);

const BUTTON = scaleModerate(40);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: scaleModerate(16) },
  control: { flex: 1, alignItems: 'center', gap: scaleModerate(8) },
  button: {
    width: BUTTON,
    height: BUTTON,
    borderRadius: BUTTON / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: uiKitColors.GREYS_GREY_3,
  },
});
