import { router } from '@/core/router/router';
import type { ContentHubArticleRecord } from '@/training/contentHub/readContent';

/** Opens the article that tells how to take the benchmark test; nothing while there is none. */
export const goToBenchmarkScreen = (
  articles: readonly ContentHubArticleRecord[],
  isHomeScreen = false,
  onCloseButtonCallback?: () => void,
) => {
  const [article] = articles;
  if (article) {
    const { id, category } = article;
    router.open('contentHubArticle', {
      id,
      category,
      isHomeScreen,
      onCloseButtonCallback,
      hideRelatedArticles: true,
    });
  }
};

/** The same over the calendar, where the article closes by its owner's own way. */
export const goToBenchmarkScreenFromCalendar = (
  articles: readonly ContentHubArticleRecord[],
  onCloseButtonCallback?: () => void,
) => {
  const [article] = articles;
  if (article) {
    const { id, category } = article;
    router.open('calendarContentHubArticle', {
      id,
      category,
      onCloseButtonCallback,
      hideRelatedArticles: true,
    });
  }
};
