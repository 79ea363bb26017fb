import { StyleSheet, View } from 'react-native';
import { scaleByHeight } from 'ui-components';
import { HEATMAP_Y_RES } from '@/core/config/AppConfig';
import { isIphoneXOrLarger } from '@/core/device/deviceChecks';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import type { HeatPoint } from '@/sessions/details/SessionSplits';
import { KinetagBlockView } from '@/training/lock/KinetagBlockView';
import { ComparisonPicture } from './ComparisonPicture';

const POINT_COUNT = 150;
/** In radians. If each point is turned by this angle from the one before, they fill a circle evenly. */
const GOLDEN_ANGLE = 2.4;
const MIDDLE_ROW = (HEATMAP_Y_RES - 1) / 2;

/**
 * Heat points in an oval along the middle of the pitch, hottest at its centre. `centre` and `radius` count columns
 * of the heatmap.
 */
const sampleHeat = (centre: number, radius: number): HeatPoint[] =>
  Array.from({ length: POINT_COUNT }, (_, index) => {
    /** The distance from the centre, from 0 to 1. */
    const distance = Math.sqrt(index / POINT_COUNT);
    const angle = index * GOLDEN_ANGLE;
    const along = centre + radius * distance * Math.sin(angle);
    const across = MIDDLE_ROW + 0.45 * radius * distance * Math.cos(angle);
    return [Math.round(along), Math.round(across), 1.1 - distance];
  });

const OWN_HEAT = sampleHeat(110, 70);
const PROFESSIONALS_HEAT = sampleHeat(125, 100);

/**
 * The sizes below grow with the screen's height, but the picture grows only with its width. So a tall phone has
 * smaller numbers.
 */
const getLockLayout = () =>
  isIphoneXOrLarger()
    ? { height: 500, contentTopMargin: 120, gradientEnd: 0.65 }
    : { height: 600, contentTopMargin: 140, gradientEnd: 0.75 };

/** A sample comparison, for players who have no pod. */
export const LockedComparison = ({ onLearnMorePress }: { onLearnMorePress: () => void }) => {
  const name = useAppSelector(({ profile }) => profile.profileData?.displayName);
  const { height, ...lockProps } = getLockLayout();
  return (
    <View style={[styles.sample, { height: scaleByHeight(height) }]}>
      <ComparisonPicture
        player={{ name: name ?? translate('common.You'), heat: OWN_HEAT }}
        professional={{ name: translate('comparisonCardView.Pro'), heat: PROFESSIONALS_HEAT }}
      />
      <KinetagBlockView {...lockProps} onLearnMorePress={onLearnMorePress} />
    </View>
  );
};

const styles = StyleSheet.create({ sample: { overflow: 'hidden' } });
