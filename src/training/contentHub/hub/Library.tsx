import { useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { scaleByHeight, scaleModerate } from 'ui-components';
import type { ScrollEvent } from 'ui-components/carousel/Scroller';
import { useDemoOverlaySize } from '@/auth/demo/useDemoOverlaySize';
import CollapsibleHeaderScrollView, {
  type CollapsibleHeaderHandle,
} from '@/common/paging/CollapsibleHeaderScrollView';
import SwiperTabs from '@/common/paging/SwiperTabs';
import { useTabSwipe } from '@/common/paging/useTabSwipe';
import { opacityAnimation } from '@/common/styles/animations';
import appColors from '@/common/styles/appColors';
import Analytics from '@/core/analytics/Analytics';
import { screens } from '@/core/analytics/screens';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { CardCarousel } from '@/training/contentHub/CardCarousel';
import { ALL } from '@/training/contentHub/readContent';
import { SectionTitle } from '@/training/contentHub/SectionTitle';
import { ContentHubArticleItem } from './ContentHubArticleItem';
import { ContentHubFeaturedCard } from './ContentHubFeaturedCard';

const PAGE_SIZE = 15;
/** The distance from the end of the list at which more articles are drawn. */
const NEAR_END = 100;
const FADE_MS = 700;

const isNearEnd = ({ nativeEvent: { layoutMeasurement, contentOffset, contentSize } }: ScrollEvent) =>
  layoutMeasurement.height + contentOffset.y >= contentSize.height - NEAR_END;

const FeaturedArticles = () => {
  const articles = useAppSelector(({ contentHub }) => contentHub.featuredContent);
  return (
    <View style={styles.featured}>
      <SectionTitle
        title={translate('common.Explore').toUpperCase()}
        subTitle={translate('contentHubScreen.Featured posts')}
      />
      <CardCarousel
        articles={articles}
        renderCard={(article) => <ContentHubFeaturedCard article={article} />}
      />
    </View>
  );
};

/** Shows the featured articles and, below them, all articles of the chosen category. */
export const Library = () => {
  const { content, tabsList } = useAppSelector(({ contentHub }) => contentHub);
  const [selectedKey, setSelectedKey] = useState(ALL);
  const [shownCount, setShownCount] = useState(PAGE_SIZE);
  const [opacity] = useState(() => new Animated.Value(1));
  /** Estimates until they are measured. The tabs stay in view when the rest of the header scrolls away. */
  const [heights, setHeights] = useState({ header: scaleByHeight(420), tabs: scaleByHeight(145) });
  const scrollView = useRef<CollapsibleHeaderHandle>(null);
  const { handlers, isSwiping, setTabs } = useTabSwipe();
  const { height: demoHeight } = useDemoOverlaySize();

  // After a reload the chosen category may have no articles.
  const articles = content[selectedKey] ?? content[ALL] ?? [];

  const selectTab = (key: string) => {
    const isAlreadyShown = key === selectedKey;
    // The shown articles scroll back visibly, but those of another category begin at the top at once.
    scrollView.current?.scrollToOpenValue(isAlreadyShown);
    if (isAlreadyShown) {
      return;
    }
    Analytics.trackEvent(screens.ContentHubScreen, `Selected tab: ${key}`, undefined, { tabName: key });
    setSelectedKey(key);
    setShownCount(PAGE_SIZE);
    opacity.setValue(0);
    opacityAnimation(opacity, 1, FADE_MS).start();
  };

  const header = () => (
    <View
      onLayout={({ nativeEvent }) => setHeights((known) => ({ ...known, header: nativeEvent.layout.height }))}
      style={styles.header}
    >
      <FeaturedArticles />
      <View
        onLayout={({ nativeEvent }) => setHeights((known) => ({ ...known, tabs: nativeEvent.layout.height }))}
      >
        <SectionTitle
          title={translate('contentHubScreen.Discover').toUpperCase()}
          subTitle={translate('contentHubScreen.Latest Articles')}
          textStyle={styles.light}
        />
        <SwiperTabs
          data={tabsList.map((key) => ({ id: key, title: key }))}
          onTabSelected={selectTab}
          onRef={setTabs}
        />
      </View>
    </View>
  );

  return (
    <CollapsibleHeaderScrollView
      expandedHeader={header}
      maxHeaderHeight={heights.header}
      minHeaderHeight={heights.tabs}
      scrollEnabled={!isSwiping}
      headerScrollable
      onRef={(view) => {
        scrollView.current = view;
      }}
      onScroll={(event) => {
        if (isNearEnd(event) && shownCount < articles.length) {
          setShownCount(shownCount + PAGE_SIZE);
        }
      }}
      body={() => (
        <Animated.View {...handlers} style={{ opacity, paddingBottom: demoHeight + scaleModerate(16) }}>
          {articles.slice(0, shownCount).map((article) => (
            <ContentHubArticleItem key={article.id} article={article} />
          ))}
        </Animated.View>
      )}
    />
  );
};

const styles = StyleSheet.create({
  header: { backgroundColor: appColors.PRIMARY_HALVORN_BLACK },
  featured: {
    gap: scaleModerate(14),
    paddingBottom: scaleModerate(18),
    backgroundColor: appColors.PRIMARY_HALVORN_WHITE,
  },
  light: { color: appColors.PRIMARY_HALVORN_WHITE },
});
