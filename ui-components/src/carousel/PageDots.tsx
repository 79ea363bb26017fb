import { type ColorValue, StyleSheet, View } from 'react-native';
import { Tab } from 'ui-components/tabs/Tab';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';
import { tabKeyboardProps } from '@/platform/controls/tabKeyboardProps';

interface PageDotsProps {
  count: number;
  page: number;
  /** The height of all dots. It is also their width, except for the dot of the shown page. */
  size: number;
  activeWidth: number;
  /** The colour of all dots. Without it, the dots are white and the dot of the shown page is orange. */
  color?: ColorValue;
  /** Hides the dots but keeps their space. */
  isBlank?: boolean;
  /** Without this, the dots can't be tapped. */
  onPress?: (page: number) => void;
}

/** A dot is small, so the space around it can be tapped as well. */
const HIT_SLOP = { left: 0, right: 0, top: 15, bottom: 15 };

const { PRIMARY_HALVORN_ORANGE: ACTIVE, PRIMARY_HALVORN_WHITE: INACTIVE } = uiKitColors;

export const PageDots = ({
  count,
  page,
  size,
  activeWidth,
  color,
  isBlank = false,
  onPress,
}: PageDotsProps) => (
  <View role="tablist" style={styles.row} {...tabKeyboardProps}>
    {Array.from({ length: count }, (_, index) => {
      const isActive = index === page;
      const look = !isBlank && { backgroundColor: color ?? (isActive ? ACTIVE : INACTIVE) };
      const width = isActive ? activeWidth : size;
      return (
        <Tab
          // biome-ignore lint/suspicious/noArrayIndexKey: a dot is identified by its position.
          key={index}
          isSelected={isActive}
          accessibilityLabel={`${index + 1} / ${count}`}
          onPress={onPress && (() => onPress(index))}
          hitSlop={HIT_SLOP}
          style={styles.dot}
        >
          <View style={[{ width, height: size, borderRadius: size / 2 }, look]} />
        </Tab>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
  dot: { padding: scaleModerate(10) },
});
