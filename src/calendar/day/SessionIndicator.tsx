import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import appColors from '@/common/styles/appColors';
import { isIOS } from '@/platform/device/os';
import type { SessionMark } from './sessionMark';

/** A day's mark: round for a match, a diamond for a training, and hollow while the session is only planned. */
export const SessionIndicator = ({ mark }: { mark: SessionMark }) => (
  <View testID={mark} style={[styles.mark, styles[mark]]} />
);

const SIZE = scaleModerate(7);
const LINE = scaleModerate(1.5);

const match = { borderRadius: SIZE / 2, borderColor: appColors.PRIMARY_HALVORN_ORANGE };
const training = {
  transform: [{ rotate: '45deg' }, { scale: 0.85 }],
  borderColor: appColors.PRIMARY_HALVORN_WHITE,
};

const styles = StyleSheet.create({
  mark: { width: SIZE, height: SIZE, marginTop: isIOS() ? 3 : 1 },
  game: { ...match, backgroundColor: match.borderColor },
  training: { ...training, backgroundColor: training.borderColor },
  plannedGame: { ...match, borderWidth: LINE },
  plannedTraining: { ...training, borderWidth: LINE },
});
