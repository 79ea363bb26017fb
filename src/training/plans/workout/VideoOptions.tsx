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
  /** Undefined without captions in the user's language. */
  onCaptions?: () => void;
  hasCaptions: boolean;
}

/** The buttons over the film: end the workout, switch the captions, start again. */
export const VideoOptions = ({ onEnd, onRestart, onCaptions, hasCaptions }: VideoOptionsProps) => {
  const { top } = useInsets();
  return (
    <View style={[styles.row, { paddingTop: isIOS() ? 0 : top }]}>
      <Option
        icon="icon24PxCross"
        name={translate('trainingPlanCommon.end-workout-prompt')}
        onPress={onEnd}
      />
      <View style={styles.rest} />
      {onCaptions && (
        <Option
          icon="captions"
          name={translate('trainingPlanCommon.captions')}
          isOn={hasCaptions}
          onPress={onCaptions}
        />
      )}
      <Option icon="restart" name={translate('trainingPlanCommon.restart')} onPress={onRestart} />
    </View>
  );
};

const SIZE = scaleModerate(44);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', margin: scaleModerate(8), gap: scaleModerate(8) },
  rest: { flex: 1 },
  option: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#00000080',
  },
});
