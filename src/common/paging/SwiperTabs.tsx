import { type ReactNode, useRef, useState } from 'react';
import { Animated, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HalvornText, scaleByHeight, scaleModerate } from 'ui-components';
import { Tab } from 'ui-components/tabs/Tab';
import appColors from '@/common/styles/appColors';
import appTypography, { fontFamilyBold } from '@/common/styles/appTypography';
import { useOnMount } from '@/common/useOnMount';
import { isIphoneXOrLarger } from '@/core/device/deviceChecks';
import { tabKeyboardProps } from '@/platform/controls/tabKeyboardProps';
import { isWeb } from '@/platform/device/os';
import { middleOfTab, startOfTab, swipeEffect, tabAfterSwipe } from './tabSwipe';
import { usePassedHandle } from './usePassedHandle';

interface SwiperTab<Id extends string | number = string> {
  id: Id;
  title: string;
}

/** Lets a screen select its tabs, and move them along with a swipe over its pages, which `useTabSwipe` reports. */
export interface SwiperTabsHandle {
  selectTabByTitle: (title: string) => void;
  selectTabByIndex: (index: number) => void;
  handlePanResponderMove: (event: unknown, gesture: { dx: number }) => void;
  handlePanResponderEnd: (event: unknown, gesture: { dx: number }) => void;
}

interface SwiperTabsProps<Id extends string | number> {
  data: readonly SwiperTab<Id>[];
  /** The title of the tab that is selected at first. */
  selectedTab?: string;
  onTabSelected?: (id: Id) => void;
  /** True for a scrolling row of tabs that are as wide as their texts, false for a row of equally wide tabs. */
  isScrollableList?: boolean;
  tabHeight?: number;
  style?: StyleProp<ViewStyle>;
  onRef?: (tabs: SwiperTabsHandle) => void;
}

const INDICATOR_WIDTH = scaleByHeight(18);
const SLIDE_MS = 200;
/** Where the indicator is until every tab has been laid out. */
const INITIAL_OFFSET = 40;

/** The mark under the selected tab. It follows a swipe, then slides under the newly selected tab. */
const useIndicator = <Id extends string | number>(tabs: readonly SwiperTab<Id>[], selected: number) => {
  const [offset] = useState(() => new Animated.Value(INITIAL_OFFSET));
  const [textOpacity] = useState(() => new Animated.Value(1));
  const [isSwiping, setIsSwiping] = useState(false);
  const widthById = useRef(new Map<Id, number>());

  /** Returns an empty list until every tab has been laid out. */
  const measuredWidths = () => {
    const widths = tabs.flatMap(({ id }) => widthById.current.get(id) ?? []);
    return widths.length === tabs.length ? widths : [];
  };
  const offsetUnder = (index: number) => middleOfTab(measuredWidths(), index) - INDICATOR_WIDTH / 2;

  const measure = (id: Id, width: number) => {
    widthById.current.set(id, width);
    if (!isSwiping && measuredWidths().length > 0) offset.setValue(offsetUnder(selected));
  };

  const followSwipe = (dx: number) => {
    const widths = measuredWidths();
    if (widths.length === 0) return;
    setIsSwiping(true);
    const effect = swipeEffect(widths, selected, dx);
    if (effect) {
      offset.setValue(offsetUnder(selected) + effect.shift);
      textOpacity.setValue(effect.opacity);
    }
  };

  const slideUnder = (index: number) =>
    Animated.timing(offset, {
      toValue: offsetUnder(index),
      duration: SLIDE_MS,
      easing: (progress) => progress,
      useNativeDriver: !isWeb(),
    }).start(() => setIsSwiping(false));

  return { offset, textOpacity, isSwiping, measuredWidths, measure, followSwipe, slideUnder };
};

const SwiperTabs = <Id extends string | number>({
  data,
  selectedTab,
  onTabSelected,
  isScrollableList = true,
  tabHeight = scaleByHeight(40),
  style,
  onRef,
}: SwiperTabsProps<Id>) => {
  const [selectedTitle, setSelectedTitle] = useState(selectedTab);
  const strip = useRef<ScrollView>(null);
  const selected = Math.max(
    0,
    data.findIndex(({ title }) => title === selectedTitle),
  );
  const indicator = useIndicator(data, selected);

  const selectTabByIndex = (index: number) => {
    const tab = data[index];
    if (!tab) return;
    setSelectedTitle(tab.title);
    onTabSelected?.(tab.id);
    // Scrolls so that the tab before the selected one stays visible.
    strip.current?.scrollTo({ x: startOfTab(indicator.measuredWidths(), Math.max(0, index - 1)) });
    indicator.slideUnder(index);
  };

  usePassedHandle(onRef, {
    selectTabByTitle: (title) => selectTabByIndex(data.findIndex((tab) => tab.title === title)),
    selectTabByIndex,
    handlePanResponderMove: (_event, { dx }) => indicator.followSwipe(dx),
    handlePanResponderEnd: (_event, { dx }) => {
      const next = tabAfterSwipe(selected, data.length, dx);
      indicator.textOpacity.setValue(1);
      if (next === selected) indicator.slideUnder(selected);
      else selectTabByIndex(next);
    },
  });
  useOnMount(() => {
    const initialTab = data.find(({ title }) => title === selectedTab);
    if (initialTab) onTabSelected?.(initialTab.id);
  });

  /** `mark` is shown under the title of the selected tab. */
  const renderTabs = (tabStyle: ViewStyle, mark?: ReactNode) =>
    data.map(({ id, title }, index) => {
      // Compares titles, not positions, since tabs with the same title are selected together.
      const isSelected = title === data[selected]?.title;
      return (
        <Tab
          key={id}
          isSelected={isSelected}
          onPress={() => selectTabByIndex(index)}
          onLayout={({ nativeEvent }) => indicator.measure(id, nativeEvent.layout.width)}
          style={tabStyle}
        >
          <Animated.View style={isSelected && { opacity: indicator.textOpacity }}>
            <HalvornText numberOfLines={1} style={[styles.title, isSelected && styles.selectedTitle]}>
              {title.toUpperCase()}
            </HalvornText>
          </Animated.View>
          {isSelected && mark}
        </Tab>
      );
    });
  const moved = { transform: [{ translateX: indicator.offset }] };

  // Without any tabs, the row would be an empty black bar.
  if (!isScrollableList && data.length > 0) {
    return (
      <View role="tablist" style={[styles.row, style]} {...tabKeyboardProps}>
        {renderTabs(styles.rowTab)}
        <Animated.View style={[styles.indicator, styles.indicatorOverRow, moved]} />
      </View>
    );
  }
  return (
    <View role="tablist" style={[styles.strip, style]} {...tabKeyboardProps}>
      <ScrollView ref={strip} horizontal showsHorizontalScrollIndicator={false} style={{ height: tabHeight }}>
        {/* At rest, the indicator is a part of the selected tab. During a swipe, it moves over the tabs instead. */}
        {renderTabs(
          styles.stripTab,
          !indicator.isSwiping && <View style={[styles.indicator, styles.restingIndicator]} />,
        )}
        {indicator.isSwiping && (
          <Animated.View style={[styles.indicator, styles.indicatorOverStrip, moved]} />
        )}
      </ScrollView>
    </View>
  );
};

export default SwiperTabs;

const styles = StyleSheet.create({
  strip: { marginVertical: scaleByHeight(10) },
  stripTab: {
    alignItems: 'center',
    paddingTop: scaleByHeight(10),
    paddingHorizontal: scaleByHeight(15),
  },
  row: {
    flexDirection: 'row',
    flex: 1,
    minHeight: scaleModerate(55),
    maxHeight: scaleModerate(55),
    marginTop: scaleByHeight(10),
    backgroundColor: appColors.HALVORN_BLACK_101010,
  },
  rowTab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: {
    ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
    fontFamily: fontFamilyBold,
    color: appColors.GREYS_GREY_4,
  },
  selectedTitle: { color: appColors.PRIMARY_HALVORN_WHITE },
  indicator: {
    width: INDICATOR_WIDTH,
    height: scaleByHeight(4),
    borderRadius: scaleByHeight(4),
    backgroundColor: appColors.PRIMARY_HALVORN_ORANGE,
  },
  restingIndicator: { marginTop: scaleByHeight(4) },
  indicatorOverStrip: { position: 'absolute', left: 0, top: scaleByHeight(isIphoneXOrLarger() ? 25 : 27) },
  indicatorOverRow: { position: 'absolute', left: 0, top: scaleModerate(40) },
});
