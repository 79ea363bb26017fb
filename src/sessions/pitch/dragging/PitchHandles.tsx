import { StyleSheet, View } from 'react-native';
import { Path } from 'react-native-svg';
import { Drawing } from 'ui-components/images/Drawing';
import appColors from '@/common/styles/appColors';
import { HANDLES } from '@/sessions/pitch/ground/camera';

const ICON_PATHS = {
  /** A line with an arrowhead at each end, from the upper left to the lower right. */
  size: 'M7 12V7H12M17 12V17H12M7.5 7.5L16.5 16.5',
  turn: 'M18 12A6 6 0 1 1 15.5 7.1M15.5 3.6V7.4H11.7',
} as const;

const SIZE = 34;

/** Shows where the pitch can be dragged. The view below the handles receives all touches. */
export const PitchHandles = () =>
  HANDLES.map(({ kind, across, down }) => (
    <View
      key={`${across} ${down}`}
      style={[
        styles.handle,
        kind === 'turn' && styles.turnHandle,
        { left: `${50 + 50 * across}%`, top: `${50 + 50 * down}%` },
        kind === 'size' && across !== down && styles.rotated,
      ]}
    >
      <Drawing viewBox="0 0 24 24" width={SIZE - 8} height={SIZE - 8}>
        <Path
          d={ICON_PATHS[kind]}
          fill="none"
          stroke={appColors.PRIMARY_HALVORN_BLACK}
          strokeWidth={2}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Drawing>
    </View>
  ));

const styles = StyleSheet.create({
  handle: {
    position: 'absolute',
    width: SIZE,
    height: SIZE,
    marginLeft: -SIZE / 2,
    marginTop: -SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: appColors.PRIMARY_HALVORN_WHITE,
  },
  turnHandle: { backgroundColor: appColors.PRIMARY_HALVORN_ORANGE },
  rotated: { transform: [{ rotate: '90deg' }] },
});
