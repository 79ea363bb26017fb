import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HalvornText } from 'ui-components';
import uiKitColors from 'ui-components/theme/uiKitColors';

interface ExampleProps {
  name: string;
  /** Leaves out the side margins, for controls that have their own. */
  isWide?: boolean;
  /** Adds a white background, for controls that are drawn in black. */
  isOnWhite?: boolean;
  /** The height of the area around a control that fills its parent. */
  height?: number;
  children: ReactNode;
}

/** Shows one control, or one group of its states, below a name. */
export const Example = ({ name, isWide, isOnWhite, height, children }: ExampleProps) => (
  <View style={styles.example}>
    <HalvornText style={styles.name}>{name}</HalvornText>
    <View
      style={[
        styles.content,
        isWide && styles.wide,
        isOnWhite && styles.onWhite,
        height !== undefined && [styles.fixedHeight, { height }],
      ]}
    >
      {children}
    </View>
  </View>
);

/** Shows controls side by side. They wrap if they don't fit. */
export const Row = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;

const styles = StyleSheet.create({
  example: { marginBottom: 32 },
  name: { marginHorizontal: 16, marginBottom: 12, fontSize: 11, color: uiKitColors.GREYS_GREY_5 },
  content: { marginHorizontal: 16, gap: 16 },
  wide: { marginHorizontal: 0 },
  onWhite: { padding: 16, borderRadius: 6, backgroundColor: uiKitColors.PRIMARY_HALVORN_WHITE },
  fixedHeight: { overflow: 'hidden', gap: 0 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 16 },
});
