import { type ReactNode, useRef, useState } from 'react';
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, type IconName, scaleModerate } from 'ui-components';
import { Touchable } from 'ui-components/buttons/Touchable';
import { PageDots } from 'ui-components/carousel/PageDots';
import {
  type CarouselItem,
  SnapCarousel,
  type SnapCarouselHandle,
} from 'ui-components/carousel/SnapCarousel';
import appColors from '@/common/styles/appColors';
import { translate } from '@/i18n/translate';

interface CarouselPagerProps<Item> {
  data?: readonly Item[];
  renderItem: (info: CarouselItem<Item>) => ReactNode;
  /** The pager renders nothing until both widths, the height and the data are known. */
  pagerItemWidth?: number;
  pagerViewWidth?: number;
  pagerViewHeight?: DimensionValue;
  firstItem?: number;
  /** The user can't go beyond this page, for example before a question on it is answered. */
  lastPage?: number;
  showArrows?: boolean;
  /** Hides the row below the pages, with its dots and arrows. */
  hideIndicators?: boolean;
  /** Leaves the row below the pages empty on the last page. */
  hideOnLast?: boolean;
  lastButtonComponent?: ReactNode;
  /** The arrows stop at the first and the last page. */
  disableLoop?: boolean;
  isDisabled?: boolean;
  darkTheme?: boolean;
  indicatorContainerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  /** Called when the user taps an arrow or a dot, and again when that page has come to rest. */
  carouselPageChanged?: (page: number) => void;
  /** Called when a page has come to rest, even if the user reached it by an arrow or a dot. */
  pageSwiped?: () => void;
  /** Like `pageSwiped`, but only for the last of all pages. */
  onLastPageSwipe?: () => void;
}

/** The page that an arrow opens. Without looping, the arrows stop at the first and the last page. */
const nextPage = (page: number, step: -1 | 1, count: number, isLooping: boolean) => {
  const next = page + step;
  if (next >= 0 && next < count) return next;
  return isLooping ? (next + count) % count : page;
};

const CarouselPager = <Item,>({
  data,
  renderItem,
  pagerItemWidth,
  pagerViewWidth,
  pagerViewHeight,
  firstItem = 0,
  lastPage = Number.POSITIVE_INFINITY,
  showArrows = false,
  hideIndicators = false,
  hideOnLast = false,
  lastButtonComponent,
  disableLoop = false,
  isDisabled = false,
  darkTheme = false,
  indicatorContainerStyle,
  style,
  carouselPageChanged,
  pageSwiped,
  onLastPageSwipe,
}: CarouselPagerProps<Item>) => {
  const carousel = useRef<SnapCarouselHandle>(null);
  const [page, setPage] = useState(firstItem);

  if (!data || !pagerItemWidth || !pagerViewWidth || !pagerViewHeight) return null;

  const lastIndex = data.length - 1;
  const isBlank = hideOnLast && page === lastIndex;
  const hasArrows = showArrows && !isBlank;

  const lastAllowed = Math.min(lastPage, lastIndex);
  const changePage = (wanted: number) => {
    if (isDisabled || data.length === 0) return;
    const index = Math.min(wanted, lastAllowed);
    carouselPageChanged?.(index);
    carousel.current?.snapTo(index);
    setPage(index);
  };

  const settle = (index: number) => {
    if (isDisabled) return;
    pageSwiped?.();
    carouselPageChanged?.(index);
    if (index === lastIndex) onLastPageSwipe?.();
    setPage(index);
  };

  const arrow = (step: -1 | 1, name: IconName, testID: string) => {
    const target = Math.min(nextPage(page, step, data.length, !disableLoop), lastAllowed);
    const isLocked = isDisabled || target === page;
    return (
      <Touchable
        disabled={isDisabled}
        aria-disabled={isLocked}
        onPress={() => changePage(target)}
        accessibilityLabel={translate(step < 0 ? 'common.Previous' : 'common.Next')}
        testID={testID}
        style={[styles.arrow, isLocked && styles.locked]}
      >
        <Icon name={name} />
      </Touchable>
    );
  };

  const dots = (
    <PageDots
      count={data.length}
      page={page}
      size={scaleModerate(4)}
      activeWidth={scaleModerate(12)}
      isBlank={isBlank}
      onPress={isDisabled ? undefined : changePage}
      color={darkTheme ? appColors.PRIMARY_HALVORN_BLACK : undefined}
    />
  );

  return (
    <View style={style}>
      <SnapCarousel
        ref={carousel}
        data={data}
        renderItem={renderItem}
        itemWidth={pagerItemWidth}
        viewWidth={pagerViewWidth}
        firstItem={firstItem}
        lastPage={lastAllowed}
        scrollEnabled={!isDisabled}
        onSettle={settle}
      />
      {!hideIndicators && (
        <View style={[styles.indicators, indicatorContainerStyle]}>
          {hasArrows && arrow(-1, 'icon24PxArrowLeftBack', 'carouselLeftArrow')}
          {lastButtonComponent && page === lastIndex ? lastButtonComponent : dots}
          {hasArrows && arrow(1, 'icon24PxArrowRightForward', 'carouselRightArrow')}
        </View>
      )}
    </View>
  );
};

export default CarouselPager;

const styles = StyleSheet.create({
  indicators: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: scaleModerate(8),
    maxHeight: scaleModerate(30),
  },
  locked: { opacity: 0.3 },
  arrow: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
});
