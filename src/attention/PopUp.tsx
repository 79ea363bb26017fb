import { type ReactNode, type Ref, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleByHeight, scaleModerate } from 'ui-components';
import { FadeHideView } from 'ui-components/layers/FadeHideView';
import { LayerBackdrop } from 'ui-components/layers/LayerBackdrop';
import PagedCarousel, { type PagedCarouselHandle } from '@/common/paging/PagedCarousel';
import appColors from '@/common/styles/appColors';
import { useInsets } from '@/platform/screen/insets';
import { FullScreenDialog } from './FullScreenDialog';

interface PopUpProps<Item> {
  /** The pop-up shows one card for each item. */
  items: readonly Item[];
  renderItem: (item: Item, index: number) => ReactNode;
  /** The card's title, which a screen reader reads out when the pop-up opens. */
  nameOf: (item: Item) => string | undefined;
  /** Called by the back button, which counts as a "no" to the shown card. */
  onBack: (item: Item, index: number) => void;
  carouselRef?: Ref<PagedCarouselHandle>;
  /** The index of the last card to which the user may swipe. */
  lastPage?: number;
  testID: string;
}

/** A pop-up over the whole app with one or more cards, which stays until the user has answered. */
export const PopUp = <Item,>({
  items,
  renderItem,
  nameOf,
  onBack,
  carouselRef,
  lastPage,
  testID,
}: PopUpProps<Item>) => {
  const [settledIndex, setSettledIndex] = useState(0);
  const { top, bottom } = useInsets();
  // An answered item disappears from the list, which may have been the last one.
  const index = Math.min(settledIndex, items.length - 1);
  const shown = items[index];

  const renderPage = (item: Item, itemIndex: number) => (
    <View style={styles.page}>
      <View style={styles.card}>{renderItem(item, itemIndex)}</View>
    </View>
  );

  return (
    <FadeHideView isVisible style={StyleSheet.absoluteFill}>
      <FullScreenDialog
        name={shown && nameOf(shown)}
        onBack={() => shown && onBack(shown, index)}
        testID={testID}
      >
        <LayerBackdrop
          style={[styles.backdrop, { paddingTop: top + MARGIN, paddingBottom: bottom + MARGIN }]}
        >
          {items.length > 1 ? (
            <PagedCarousel
              ref={carouselRef}
              data={items}
              renderItem={({ item, index: itemIndex }) => renderPage(item, itemIndex)}
              paginateBelow
              paginationBottom={DOTS_BOTTOM}
              pagerTappableDots={false}
              lastPage={lastPage}
              inactiveSlideOpacity={0.6}
              onSnapToItem={setSettledIndex}
            />
          ) : (
            shown && renderPage(shown, index)
          )}
        </LayerBackdrop>
      </FullScreenDialog>
    </FadeHideView>
  );
};

const MARGIN = scaleByHeight(20);
/** Keeps the page dots above the tab bar, which is visible through the pop-up's background. */
const DOTS_BOTTOM = 40;

const styles = StyleSheet.create({
  backdrop: { backgroundColor: '#000000d9' },
  page: { flex: 1, justifyContent: 'center', paddingHorizontal: scaleModerate(17) },
  card: {
    maxHeight: '100%',
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: appColors.GREYS_GREY_1,
  },
});
