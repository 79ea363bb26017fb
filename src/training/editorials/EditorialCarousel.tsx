import { type StyleProp, View, type ViewStyle } from 'react-native';
import { scaleModerate } from 'ui-components';
import CarouselPager from '@/common/paging/CarouselPager';
import { HOME_CARD_MARGIN } from '@/common/styles/homeCardStyle';
import Analytics from '@/core/analytics/Analytics';
import { events } from '@/core/analytics/events';
import { isIOS } from '@/platform/device/os';
import { screenSize, useScreenSize } from '@/platform/screen/screenSize';
import { type Editorial, keyOfEditorials } from './Editorial';
import { EditorialCard } from './EditorialCard';

interface EditorialCarouselProps {
  editorials: readonly Editorial[];
  /** True for news about products, false for coaching messages. */
  productEditorials?: boolean;
  isLoading: boolean;
  onLastPageSwiped: () => void;
  runvikDiscountCode?: string | null;
  style?: StyleProp<ViewStyle>;
}

/** In points. On these iPhones, the cards of first-time users are higher. */
const SMALLEST_IPHONE_HEIGHT = 568;

/** The height of the cards, which is lower for first-time users: their texts are shorter. */
const heightOf = (first: Editorial, isProduct: boolean) => {
  if (first.isFTUCard === '1') {
    return isIOS() && screenSize().height === SMALLEST_IPHONE_HEIGHT ? 425 : 380;
  }
  return isProduct ? 500 : 460;
};

const reportSwipe = () => Analytics.trackEvent('HomeScreen', events.trevaniEditorialSwiped);

/** Messages that the server chose for the player, side by side. */
export const EditorialCarousel = ({
  editorials,
  productEditorials = false,
  isLoading,
  onLastPageSwiped,
  runvikDiscountCode = null,
  style,
}: EditorialCarouselProps) => {
  const { width } = useScreenSize();
  const [first] = editorials;
  if (!first) {
    return null;
  }
  const height = scaleModerate(heightOf(first, productEditorials), 0.3);
  const renderPage = ({ item, index }: { item: Editorial; index: number }) => (
    <View style={{ width, height, paddingHorizontal: HOME_CARD_MARGIN }}>
      <EditorialCard
        key={item.imageUrl}
        editorial={item}
        showBottomSwipe={index === 0 && editorials.length > 1}
        isProductImage={productEditorials}
        isLoading={isLoading}
        runvikDiscountCode={runvikDiscountCode}
      />
    </View>
  );
  return editorials.length === 1 ? (
    <View style={style}>{renderPage({ item: first, index: 0 })}</View>
  ) : (
    <CarouselPager
      // The key makes a list of new messages start at its first page.
      key={keyOfEditorials(editorials)}
      data={editorials}
      renderItem={renderPage}
      pagerItemWidth={width}
      pagerViewWidth={width}
      pagerViewHeight={height}
      pageSwiped={reportSwipe}
      onLastPageSwipe={onLastPageSwiped}
      style={style}
    />
  );
};
