import { StyleSheet } from 'react-native';
import { Path } from 'react-native-svg';
import { Drawing } from 'ui-components/images/Drawing';
import { translate } from '@/i18n/translate';
import type { TopSpeedPoint } from '@/sessions/details/SessionSplits';
import { colorOfSpeed, isInsidePitch, type Size, topSpeedPaths } from './arrows';
import { PitchNote } from './PitchNote';

interface TopSpeedPitchViewProps {
  topSpeedPoint: TopSpeedPoint | undefined;
  area: Size;
}

/** The run in which the player was fastest. */
export const TopSpeedPitchView = ({ topSpeedPoint, area }: TopSpeedPitchViewProps) => {
  if (!topSpeedPoint || !isInsidePitch(topSpeedPoint)) {
    return <PitchNote>{translate('topSpeedPitchView.Top speed not inside pitch set')}</PitchNote>;
  }
  const paths = topSpeedPaths(topSpeedPoint, area);
  const color = colorOfSpeed(topSpeedPoint.topSpeed);
  return (
    paths && (
      <Drawing {...area} style={StyleSheet.absoluteFill}>
        <Path d={paths.line} fill="none" stroke={color} strokeWidth={2} strokeLinejoin="round" />
        <Path d={paths.head} fill={color} stroke={color} strokeWidth={0.5} />
      </Drawing>
    )
  );
};
