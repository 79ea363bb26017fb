import { StyleSheet, View } from 'react-native';
import { Icon, type IconName, scaleModerate, Touchable } from 'ui-components';
import appColors from '@/common/styles/appColors';
import { translate } from '@/i18n/translate';
import { isIOS } from '@/platform/device/os';
import { useInsets } from '@/platform/screen/insets';

interface OptionProps {
  icon: IconName;
  name: string;
  onPress: () => void;
  /** Makes the option a switch, and says whether it is on. */
  isOn?: boolean;
}

const Option = ({ icon, name, onPress, isOn }: OptionProps) => (
  <Touchable
    style={styles.option}
    onPress={onPress}
    accessibilityLabel={name}
    accessibilityRole={isOn === undefined ? 'button' : 'switch'}
    aria-checked={isOn}
  >
    <Icon name={icon} color={isOn ? appColors.PRIMARY_HALVORN_ORANGE : appColors.PRIMARY_HALVORN_WHITE} />
  </Touchable>
);

interface VideoOptionsProps {
  onEnd: () => void;
  onRestart: () => void;
  /** Undefined if the video has no captions in the user's language. */
  onToggleCaptions?: () => void;
  areCaptionsOn: boolean;
}

/** The buttons over the video: end the workout, switch the captions on or off, start again. */
export const VideoOptions = ({ onEnd, onRestart, onToggleCaptions, areCaptionsOn }: VideoOptionsProps) => {
  const { top } = useInsets();
  return (
    <View style={[styles.row, { paddingTop: isIOS() ? 0 : top }]}>
      <Option
        icon="icon24PxCross"
        name={translate('trainingPlanCommon.end-workout-prompt')}
        onPress={onEnd}
      />
      <View style={styles.spacer} />
      {onToggleCaptions && (
        <Option
          icon="captions"
          name={translate('trainingPlanCommon.captions')}
          isOn={areCaptionsOn}
          onPress={onToggleCaptions}
        />
      )}
      <Option icon="restart" name={translate('trainingPlanCommon.restart')} onPress={onRestart} />
    </View>
  );
};

const SIZE = scaleModerate(44);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', margin: scaleModerate(8), gap: scaleModerate(8) },
  spacer: { flex: 1 },
  option: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#00000080',
  },
});
