import { StyleSheet, View } from 'react-native';
import { scaleByHeight } from 'ui-components';
import { isIphoneXOrLarger } from '@/core/device/deviceChecks';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import type { HeatPoint } from '@/sessions/details/SessionSplits';
import { KinetagBlockView } from '@/training/lock/KinetagBlockView';
import { ComparisonPicture } from './ComparisonPicture';

const POINT_COUNT = 150;

/** Heat points on a spiral, hottest at its centre. `centre` and `radius` count columns of the heatmap. */
const sampleHeat = (centre: number, radius: number): HeatPoint[] =>
  Array.from({ length: POINT_COUNT }, (_, index) => {
    const [distance, angle] = [Math.sqrt(index / POINT_COUNT), index * 2.4];
    return [
      Math.round(centre + radius * distance * Math.sin(angle)),
      Math.round(65 + 0.45 * radius * distance * Math.cos(angle)),
      1.1 - distance,
    ];
  });

const OWN_HEAT = sampleHeat(110, 70);
const PROFESSIONALS_HEAT = sampleHeat(125, 100);

/** A sample comparison, for players who have no pod. */
export const LockedComparison = ({ onLearnMorePress }: { onLearnMorePress: () => void }) => {
  const name = useAppSelector(({ profile }) => profile.profileData?.displayName);
  const isTall = isIphoneXOrLarger();
  return (
    <View style={[styles.sample, { height: scaleByHeight(isTall ? 500 : 600) }]}>
      <ComparisonPicture
        player={{ name: name ?? translate('common.You'), heat: OWN_HEAT }}
        professional={{ name: translate('comparisonCardView.Pro'), heat: PROFESSIONALS_HEAT }}
      />
      <KinetagBlockView
        contentTopMargin={isTall ? 120 : 140}
        gradientEnd={isTall ? 0.65 : 0.75}
        onLearnMorePress={onLearnMorePress}
      />
    </View>
  );
};

const styles = StyleSheet.create({ sample: { overflow: 'hidden' } });
