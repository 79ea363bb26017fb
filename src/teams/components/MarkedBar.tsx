import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import appColors from '@/common/styles/appColors';

interface MarkedBarProps {
  /** How much of the bar is filled. */
  percentage: number;
  /** The position of the mark for the average. */
  markPercentage?: number;
}

/** A bar whose full length stands for the best value, with a mark at the average. */
export const MarkedBar = ({ percentage, markPercentage }: MarkedBarProps) => (
  <View style={styles.container}>
    <View style={styles.track}>
      <View style={[styles.value, { width: `${percentage}%` }]} />
    </View>
    {markPercentage !== undefined && <View style={[styles.mark, { left: `${markPercentage}%` }]} />}
  </View>
);

const MARK_HEIGHT = scaleModerate(14);

export const averageMark = {
  width: 2,
  height: MARK_HEIGHT,
  backgroundColor: appColors.SEMANTIC_INFORMATION_BLUE_LIGHT,
} as const;

const styles = StyleSheet.create({
  container: { height: MARK_HEIGHT, justifyContent: 'center' },
  track: { height: 3, borderRadius: 2, overflow: 'hidden', backgroundColor: appColors.GREYS_GREY_3 },
  value: { height: '100%', backgroundColor: appColors.PRIMARY_HALVORN_ORANGE },
  // The mark's right edge is at the average.
  mark: { ...averageMark, position: 'absolute', marginLeft: -averageMark.width },
});
