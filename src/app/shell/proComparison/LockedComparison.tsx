import { StyleSheet, View } from 'react-native';
import { scaleByHeight } from 'ui-components';
import { isIphoneXOrLarger } from '@/core/device/screenTests';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import type { HeatPoint } from '@/sessions/details/SessionSplits';
import { KinetagBlockView } from '@/training/lock/KinetagBlockView';
import { ComparisonPicture } from './ComparisonPicture';

const PLACES = 150;

/** Heat points around a centre. The nearer a point is to it, the hotter it is. */
const sampleHeat = (middle: number, reach: number): HeatPoint[] =>
  Array.from({ length: PLACES }, (_, index) => {
    const [distance, angle] = [Math.sqrt(index / PLACES), index * 2.4];
    return [
      Math.round(middle + reach * distance * Math.sin(angle)),
      Math.round(65 + 0.45 * reach * distance * Math.cos(angle)),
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
