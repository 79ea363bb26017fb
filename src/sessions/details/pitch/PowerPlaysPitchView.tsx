import { StyleSheet } from 'react-native';
import { Path } from 'react-native-svg';
import { Drawing } from 'ui-components/images/Drawing';
import type { PitchSize, PowerPlay } from '@/sessions/details/SessionSplits';
import { colorOfSpeed, powerPlayPath, type Size } from './arrows';

interface PowerPlaysPitchViewProps {
  powerPlays: readonly PowerPlay[];
  pitch: PitchSize | undefined;
  area: Size;
}

/** An arrow for each power play, in the colour of its speed. */
export const PowerPlaysPitchView = ({ powerPlays, pitch, area }: PowerPlaysPitchViewProps) => (
  <Drawing {...area} style={StyleSheet.absoluteFill}>
    {powerPlays.map((powerPlay, index) => (
      <Path
        // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes its order.
        key={index}
        d={powerPlayPath(powerPlay, pitch, area)}
        fill={colorOfSpeed(powerPlay.speed)}
      />
    ))}
  </Drawing>
);
