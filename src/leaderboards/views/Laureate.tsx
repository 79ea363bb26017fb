import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Path } from 'react-native-svg';
import { scaleModerate } from 'ui-components';
import { Drawing } from 'ui-components/images/Drawing';
import uiKitColors from 'ui-components/theme/uiKitColors';

/** The colour of a place: gold, silver and bronze, then green up to the tenth, then undefined. */
export const wreathColorOf = (rank: number) => {
  const { GOLD, SILVER, BRONZE, GREEN } = uiKitColors;
  return [GOLD, SILVER, BRONZE][rank - 1] ?? (rank > 3 && rank <= 10 ? GREEN : undefined);
};

interface LaureateProps {
  color: string;
  /** The wreath's height, in points. */
  height: number;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A laurel wreath around its content. */
export const Laureate = ({ color, height, children, style }: LaureateProps) => {
  const branch = (branchStyle?: ViewStyle) => (
    <Drawing viewBox="0 0 14 32" width={(height * 14) / 32} height={height} style={branchStyle}>
      <Path d={BRANCH} fill={color} />
    </Drawing>
  );
  return (
    <View style={[styles.row, style]}>
      {branch()}
      <View style={styles.content}>{children}</View>
      {branch(styles.mirrored)}
    </View>
  );
};

/** The wreath's left branch: leaves along an arc. */
const BRANCH =
  'M10.6 26.2Q7.5 23.8 4.2 26.0Q7.4 28.4 10.6 26.2ZM10.6 26.2Q11.5 23.3 8.9 21.9Q8.0 24.8 10.6 26.2ZM7.4 23.2Q5.4 19.9 1.5 20.7Q3.6 24.1 7.4 23.2ZM7.4 23.2Q9.3 20.9 7.3 18.6Q5.5 21.0 7.4 23.2ZM5.5 19.3Q4.8 15.4 0.9 14.9Q1.6 18.7 5.5 19.3ZM5.5 19.3Q8.0 17.8 7.0 15.0Q4.5 16.5 5.5 19.3ZM5.0 15.0Q5.8 11.1 2.3 9.2Q1.6 13.0 5.0 15.0ZM5.0 15.0Q8.0 14.5 8.1 11.5Q5.1 12.0 5.0 15.0ZM6.2 10.7Q8.3 7.4 5.8 4.4Q3.7 7.7 6.2 10.7ZM6.2 10.7Q9.1 11.3 10.3 8.6Q7.4 8.0 6.2 10.7ZM8.8 7.2Q12.0 4.8 10.7 1.1Q7.6 3.5 8.8 7.2ZM8.8 7.2Q11.3 8.8 13.4 6.7Q10.9 5.1 8.8 7.2Z';

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  content: { alignItems: 'center', marginHorizontal: scaleModerate(2) },
  mirrored: { transform: [{ scaleX: -1 }] },
});
