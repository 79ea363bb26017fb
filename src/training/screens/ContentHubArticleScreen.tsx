import { useFocusEffect, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useStore } from 'react-redux';
import { scaleModerate } from 'ui-components';
import type { RootState } from '@/app/rootReducer';
import BodyText from '@/common/components/BodyText';
import ScreenHeader from '@/common/components/ScreenHeader';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import { PageScroll } from '@/common/screens/PageScroll';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import TrackedScreen from '@/common/screens/TrackedScreen';
import appColors from '@/common/styles/appColors';
import { setStatusBarDark, setStatusBarLight } from '@/common/styles/statusBar';
import { useOnMount } from '@/common/useOnMount';
import type { AnalyticsProperties } from '@/core/analytics/Analytics';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { ContentHubArticleBody } from '@/training/contentHub/article/ContentHubArticleBody';
import { findArticle } from '@/training/contentHub/article/findArticle';
import { RelatedArticles } from '@/training/contentHub/article/RelatedArticles';
import type { ArticleProps } from '@/training/contentHub/articleScene';
import { getContentHubContent } from '@/training/contentHub/contentHubActions';
import type { ContentHubArticleRecord } from '@/training/contentHub/readContent';
import { StatusBarBackground } from '@/training/contentHub/StatusBarBackground';

const EXIT_EVENT = 'ContentHub Article Exited';

const openHome = () => router.open('home');

const onFocus = () => {
  MixpanelInstance.timeEvent(EXIT_EVENT);
  setStatusBarDark();
  return setStatusBarLight;
};

/**
 * An article that was opened from the home screen is shown in the academy's tab. Leaving it, even by a swipe,
 * returns to the home screen, unless a link has just opened the academy.
 */
const useReturnToHome = (isFromHome: boolean) => {
  const store = useStore<RootState>();
  useFocusEffect(() => () => {
    const shown = router.currentScene();
    const isOpenedByLink = store.getState().attention.sceneFromOutside === shown;
    if (isFromHome && shown === 'contentHubScreen' && !isOpenedByLink) {
      openHome();
    }
  });
};

const useVisitTracking = (article: ContentHubArticleRecord | undefined) => {
  /** Kept up to date, because the article may arrive only after the screen has opened. */
  const details = useRef<AnalyticsProperties>(undefined);
  useEffect(() => {
    details.current = article && { ...article, ...article.author };
  });
  useOnMount(() => {
    MixpanelInstance.track('ContentHub Article Entered', details.current);
    return () => MixpanelInstance.track(EXIT_EVENT, details.current);
  });
};

/**
 * A link may open an article that is newer than the loaded ones, so they are loaded again. If it is still
 * missing, it was probably deleted.
 */
const MissingArticle = () => (
  <Loaded load={useLoad(getContentHubContent)}>
    {() => (
      <BodyText style={styles.missing}>{translate('contentHubArticleScreen.Cannot load article')}</BodyText>
    )}
  </Loaded>
);

export const ContentHubArticleScreen = ({
  isHomeScreen = false,
  hideRelatedArticles = false,
  onCloseButtonCallback,
  ...wanted
}: ArticleProps) => {
  const content = useAppSelector(({ contentHub }) => contentHub.content);
  const found = findArticle(content, wanted);
  // Two scenes use this screen. `TrackedScreen` needs the name of the open one, because it reports visits to
  // the calendar's scene, but not to the academy's.
  const { name: scene } = useRoute();
  useFocusEffect(onFocus);
  useReturnToHome(isHomeScreen);
  useVisitTracking(found?.article);

  /** For the buttons in the header. After a swipe, `useReturnToHome` does this. */
  const leaveArticle = (pop: () => void) => {
    pop();
    if (isHomeScreen) {
      openHome();
    }
  };
  const close = onCloseButtonCallback ?? (() => leaveArticle(() => router.popTo('contentHubScreen')));

  return (
    <TrackedScreen name={scene}>
      <SafeAreaScreen testID="contentHubArticleScreen">
        <ScreenHeader
          lightTheme={false}
          headerText={found?.article.category ?? translate('contentHubArticleScreen.Article')}
          leftIcon="icon24PxArrowLeftBack"
          leftIconFunc={() => leaveArticle(router.pop)}
          leftAccessibilityLabel="contentHubArticleScreenBackButton"
          rightIcon="icon24PxCross"
          rightIconFunc={close}
          rightAccessibilityLabel="contentHubArticleScreenCloseButton"
          style={styles.header}
        />
        {found ? (
          <PageScroll contentContainerStyle={styles.page}>
            <ContentHubArticleBody article={found.article} />
            {!hideRelatedArticles && found.related.length > 0 && (
              <RelatedArticles articles={found.related} onCloseButtonCallback={onCloseButtonCallback} />
            )}
          </PageScroll>
        ) : (
          <MissingArticle />
        )}
      </SafeAreaScreen>
      <StatusBarBackground color={appColors.PRIMARY_HALVORN_WHITE} />
    </TrackedScreen>
  );
};

const styles = StyleSheet.create({
  header: { backgroundColor: appColors.PRIMARY_HALVORN_WHITE },
  page: { paddingBottom: scaleModerate(32) },
  missing: { marginTop: scaleModerate(80), textAlign: 'center' },
});
