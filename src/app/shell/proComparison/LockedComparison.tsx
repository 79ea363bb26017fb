import { StyleSheet, View } from 'react-native';
import { scaleByHeight } from 'ui-components';
import { isIphoneXOrLarger } from '@/core/device/screenTests';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import type { HeatPoint } from '@/sessions/details/sessionDetailsSlice';
import { KinetagBlockView } from '@/training/lock/KinetagBlockView';
import { ComparisonPicture } from './ComparisonPicture';

/** A run through midfield, made up of places along a loop. */
const sampleHeat = (middle: number, reach: number): HeatPoint[] =>
  Array.from({ length: 60 }, (_, index) => [
    Math.round(middle + reach * Math.sin(index * 0.42)),
    Math.round(65 + 0.4 * reach * Math.cos(index * 0.31)),
    1 + (index % 4),
  ]);

const OWN_HEAT = sampleHeat(110, 50);
const PROFESSIONALS_HEAT = sampleHeat(120, 80);

/** What a comparison looks like, for a player without the pod that brings one. */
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
