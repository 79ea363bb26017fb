import { StyleSheet, View } from 'react-native';
import { HalvornOneCard, HalvornText } from 'ui-components';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import CarouselPager from '@/common/paging/CarouselPager';
import CollapsibleHeaderScrollView from '@/common/paging/CollapsibleHeaderScrollView';
import PagedCarousel from '@/common/paging/PagedCarousel';
import { screenSize } from '@/platform/screen/screenSize';
import { Example } from '../Example';
import { report } from '../reports';

const weeks = ['This week', 'Last week', 'Two weeks ago'];
const { width } = screenSize();

const Slide = ({ item }: { item: string }) => (
  <View style={styles.slide}>
    <HalvornOneCard title={item}>
      <HalvornText>3 sessions</HalvornText>
    </HalvornOneCard>
  </View>
);

const pager = {
  data: weeks,
  renderItem: Slide,
  pagerItemWidth: width - 64,
  pagerViewWidth: width,
  pagerViewHeight: 160,
  showArrows: true,
  carouselPageChanged: (page: number) => report('CarouselPager', page),
};

export const CarouselSection = () => (
  <>
    <Example name="CarouselPager: looping, without looping, disabled" isWide>
      <CarouselPager {...pager} />
      <CarouselPager {...pager} disableLoop firstItem={1} />
      <CarouselPager {...pager} isDisabled />
    </Example>
    <Example name="PagedCarousel: dots on top of the slides" isWide height={200}>
      <PagedCarousel data={weeks} renderItem={Slide} onSnapToItem={(page) => report('PagedCarousel', page)} />
    </Example>
    <Example name="PagedCarousel: dots below the slides" isWide height={220}>
      <PagedCarousel data={weeks} renderItem={Slide} paginateBelow />
    </Example>
    <Example name="CollapsibleHeaderScrollView" isWide height={420}>
      <CollapsibleHeaderScrollView
        maxHeaderHeight={200}
        minHeaderHeight={72}
        headerScrollable
        expandedHeader={() => (
          <View style={styles.header}>
            <HalvornText style={uiKitTypography.HEADING_1}>9.8 km</HalvornText>
          </View>
        )}
        body={() => (
          <View style={styles.slide}>
            {Array.from({ length: 20 }, (_, minute) => (
              <HalvornText key={String(minute)} style={styles.line}>{`Minute ${minute + 1}`}</HalvornText>
            ))}
          </View>
        )}
      />
    </Example>
  </>
);

const styles = StyleSheet.create({
  slide: { paddingHorizontal: 16 },
  header: {
    flex: 1,
    justifyContent: 'flex-end',
    padding: 16,
    backgroundColor: uiKitColors.GREYS_GREY_2,
  },
  line: { paddingVertical: 10 },
});
