import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HalvornText } from 'ui-components';
import uiKitColors from 'ui-components/theme/uiKitColors';

interface SpecimenProps {
  name: string;
  /** Draws from edge to edge, for controls that have margins of their own. */
  isWide?: boolean;
  /** For what is drawn in black. */
  isOnWhite?: boolean;
  /** For what fills its parent. */
  height?: number;
  children: ReactNode;
}

/** One control, or one family of states, under its name. */
export const Specimen = ({ name, isWide, isOnWhite, height, children }: SpecimenProps) => (
  <View style={styles.specimen}>
    <HalvornText style={styles.name}>{name}</HalvornText>
    <View
      style={[
        styles.content,
        isWide && styles.wide,
        isOnWhite && styles.onWhite,
        height !== undefined && [styles.stage, { height }],
      ]}
    >
      {children}
    </View>
  </View>
);

/** Controls beside each other, wrapped where they do not fit. */
export const Row = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;

const styles = StyleSheet.create({
  specimen: { marginBottom: 32 },
  name: { marginHorizontal: 16, marginBottom: 12, fontSize: 11, color: uiKitColors.GREYS_GREY_5 },
  content: { marginHorizontal: 16, gap: 16 },
  wide: { marginHorizontal: 0 },
  onWhite: { padding: 16, borderRadius: 6, backgroundColor: uiKitColors.PRIMARY_HALVORN_WHITE },
  stage: { overflow: 'hidden', gap: 0 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 16 },
});
