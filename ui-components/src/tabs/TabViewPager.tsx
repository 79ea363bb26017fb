import { Children, type ReactNode, useRef, useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { Scroller } from 'ui-components/carousel/Scroller';
import { SnapCarousel, type SnapCarouselHandle } from 'ui-components/carousel/SnapCarousel';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { tabKeyboardProps } from '@/platform/controls/tabKeyboardProps';
import { Tab } from './Tab';

interface TabViewPagerProps {
  tabNames: readonly string[];
  /** One page for each tab name. */
  children: ReactNode;
  tabsOnScreen?: number;
  /** The number of tabs that fit before the selected one. If 3 tabs are on the screen, 1 puts it in the middle. */
  tabsBefore?: number;
  /** Makes the tab names larger, so that they can be read outdoors. */
  isLarge?: boolean;
}

/**
 * Pages below a row of tabs. The tabs move along with the pages, and the selected tab is always in the same place.
 */
export const TabViewPager = ({
  tabNames,
  children,
  tabsOnScreen = 3.9,
  tabsBefore = 0,
  isLarge = false,
}: TabViewPagerProps) => {
  const strip = useRef<ScrollView>(null);
  const pager = useRef<SnapCarouselHandle>(null);
  const [scroller] = useState(() => new Scroller('x'));
  const [selected, setSelected] = useState(0);
  const [width, setWidth] = useState(0);
  const tabWidth = width / tabsOnScreen;
  const pages = Children.toArray(children).slice(0, tabNames.length);

  const showTab = (index: number) => strip.current?.scrollTo({ x: index * tabWidth, animated: false });
  const select = (index: number) => {
    setSelected(index);
    showTab(index);
  };

  // The row of tabs moves with the pages, by one tab for each page. When a page has come to rest, the strip scrolls to
  // its tab, so that the user can scroll on to the other tabs. The padding then makes up for the row's movement.
  const movedWithPages = { transform: [{ translateX: Animated.divide(scroller.offset, -tabsOnScreen) }] };
  const stripContent = {
    width: (tabNames.length + tabsOnScreen - 1) * tabWidth,
    paddingLeft: (selected + tabsBefore) * tabWidth,
  };

  return (
    <View style={styles.pager} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <ScrollView
        ref={strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        style={[styles.strip, isLarge && styles.largeStrip]}
        contentContainerStyle={stripContent}
        // The tabs get another width when the phone is unfolded.
        onContentSizeChange={() => showTab(selected)}
      >
        <Animated.View role="tablist" style={[styles.row, movedWithPages]} {...tabKeyboardProps}>
          {tabNames.map((name, index) => (
            <Tab
              key={name}
              isSelected={index === selected}
              onPress={() => pager.current?.snapTo(index, { animated: false })}
              style={[styles.tab, isLarge && styles.largeTab, { width: tabWidth }]}
            >
              <HalvornText
                style={[styles.name, isLarge && styles.largeName, index === selected && styles.selectedName]}
              >
                {name}
              </HalvornText>
              <View
                style={[
                  styles.marker,
                  isLarge && styles.largeMarker,
                  index === selected && styles.selectedMarker,
                ]}
              />
            </Tab>
          ))}
        </Animated.View>
      </ScrollView>
      {width > 0 && (
        <SnapCarousel
          ref={pager}
          scroller={scroller}
          data={pages}
          itemWidth={width}
          renderItem={({ item }) => item}
          onSettle={select}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  pager: { flex: 1 },
  strip: { flexGrow: 0, flexShrink: 0, marginLeft: scaleModerate(5) },
  row: { flexDirection: 'row' },
  tab: { paddingVertical: scaleModerate(24) },
  name: {
    ...uiKitTypography.LABEL_2,
    color: `${uiKitColors.PRIMARY_HALVORN_WHITE}66`,
    textAlign: 'center',
  },
  selectedName: { color: uiKitColors.PRIMARY_HALVORN_WHITE },
  marker: {
    marginTop: scaleModerate(6),
    alignSelf: 'center',
    borderWidth: scaleModerate(2),
    borderRadius: scaleModerate(8),
    borderColor: 'transparent',
  },
  largeStrip: {
    marginLeft: 0,
    borderBottomWidth: 1,
    borderBottomColor: `${uiKitColors.GREYS_GREY_5}80`,
  },
  largeTab: { paddingTop: scaleModerate(16), paddingBottom: 0 },
  largeName: { ...uiKitTypography.BODY_2, color: uiKitColors.GREYS_GREY_5 },
  largeMarker: { alignSelf: 'stretch', marginTop: scaleModerate(10) },
  selectedMarker: { borderColor: uiKitColors.PRIMARY_HALVORN_ORANGE },
});
