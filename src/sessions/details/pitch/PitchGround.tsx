import { StyleSheet } from 'react-native';
import { G, Path } from 'react-native-svg';
import { Drawing } from 'ui-components/images/Drawing';
import appColors from '@/common/styles/appColors';
import { useAppSelector } from '@/core/store/hooks';
import { getPitchImage, PITCH_BOX } from './pitchDrawings';

interface PitchGroundProps {
  /** The sport that the pitch is for. Defaults to the player's own sport. */
  sportId?: number;
}

const STRIPES = 10;

const stripes = Array.from({ length: STRIPES / 2 }, (_, index) => {
  const height = PITCH_BOX.height / STRIPES;
  return `M0 ${2 * index * height}h${PITCH_BOX.width}v${height}h${-PITCH_BOX.width}Z`;
}).join('');

const HALF_TURN = `rotate(180 ${PITCH_BOX.width / 2} ${PITCH_BOX.height / 2})`;

export const heightOfPitch = (width: number) => (width * PITCH_BOX.height) / PITCH_BOX.width;

/** An empty pitch, seen from above. It fills its parent view. */
export const PitchGround = ({ sportId }: PitchGroundProps) => {
  const playersSportId = useAppSelector(({ profile }) => profile.profileData?.sportID);
  const { ground, isMown, areas = [], lines, repeatedLines } = getPitchImage(sportId, playersSportId);
  const [light, dark] = ground;
  return (
    <Drawing
      width="100%"
      height="100%"
      viewBox={`0 0 ${PITCH_BOX.width} ${PITCH_BOX.height}`}
      preserveAspectRatio="none"
      style={StyleSheet.absoluteFill}
    >
      <Path d={`M0 0H${PITCH_BOX.width}V${PITCH_BOX.height}H0Z`} fill={dark} />
      {isMown && <Path d={stripes} fill={light} />}
      {areas.map(({ color, path }) => (
        <Path key={path} d={path} fill={color} fillRule="evenodd" />
      ))}
      <G fill="none" stroke={appColors.PRIMARY_HALVORN_WHITE} strokeOpacity={0.5} strokeWidth={1}>
        <Path d={lines} vectorEffect="non-scaling-stroke" />
        {repeatedLines && <Path d={repeatedLines} vectorEffect="non-scaling-stroke" />}
        {repeatedLines && <Path d={repeatedLines} vectorEffect="non-scaling-stroke" transform={HALF_TURN} />}
      </G>
    </Drawing>
  );
};
