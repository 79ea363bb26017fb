import { useContext, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { touchSlop } from 'ui-components/buttons/touchSlop';
import { CaptureContext } from 'ui-components/images/captureContext';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { tabKeyboardProps } from '@/platform/controls/tabKeyboardProps';
import { Tab } from './Tab';

export interface TabData<Key extends string | number = string> {
  key: Key;
  name: string;
}

interface TabSelectorProps<Key extends string | number> {
  tabDataArray: readonly TabData<Key>[];
  /** The tab that is selected at first. After that, the component stores the selection itself. */
  selectedKey?: Key;
  onTabSelected: (key: Key, name: string) => void;
  /**
   * What the tabs are for, as read out by a screen reader. Needed if other tabs on the screen have the same names.
   */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

export const TabSelector = <Key extends string | number>({
  tabDataArray,
  selectedKey: firstKey,
  onTabSelected,
  accessibilityLabel,
  style,
}: TabSelectorProps<Key>) => {
  const [selectedKey, setSelectedKey] = useState(firstKey ?? tabDataArray[0]?.key);

  const isBeingCaptured = useContext(CaptureContext);

  const select = ({ key, name }: TabData<Key>) => {
    setSelectedKey(key);
    onTabSelected(key, name);
  };

  return (
    <View role="tablist" aria-label={accessibilityLabel} style={[styles.row, style]} {...tabKeyboardProps}>
      {tabDataArray.map((tab) => {
        const isSelected = tab.key === selectedKey;
        if (isBeingCaptured && !isSelected) return null;
        return (
          <Tab
            key={tab.key}
            isSelected={isSelected}
            onPress={() => select(tab)}
            hitSlop={touchSlop(HEIGHT)}
            style={styles.tab}
          >
            <HalvornText style={[styles.name, isSelected && styles.selectedName]}>
              {tab.name.toUpperCase()}
            </HalvornText>
            <View style={[styles.bar, isSelected && !isBeingCaptured && styles.selectedBar]} />
          </Tab>
        );
      })}
    </View>
  );
};

const HEIGHT = 25;

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  // A long name uses the space that short names leave. The bars stay aligned even if only some names need two
  // lines.
  tab: {
    flexGrow: 1,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingHorizontal: scaleModerate(2),
  },
  name: {
    ...uiKitTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1_BOLD,
    color: uiKitColors.GREYS_GREY_5,
    textAlign: 'center',
  },
  selectedName: { color: uiKitColors.PRIMARY_HALVORN_WHITE },
  bar: {
    alignSelf: 'stretch',
    marginTop: scaleModerate(5),
    height: scaleModerate(4),
    borderRadius: scaleModerate(4),
  },
  selectedBar: { backgroundColor: uiKitColors.PRIMARY_HALVORN_ORANGE },
});
