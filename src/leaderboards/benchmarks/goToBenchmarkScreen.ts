import { router } from '@/core/router/router';
import type { ContentHubArticleRecord } from '@/training/contentHub/readContent';

type Articles = readonly ContentHubArticleRecord[];

const propsOf = ({ id, category }: ContentHubArticleRecord, onCloseButtonCallback?: () => void) => ({
  id,
  category,
  onCloseButtonCallback,
  hideRelatedArticles: true,
});

/** Opens the article that explains the benchmark test. Does nothing while there is no such article. */
export const goToBenchmarkScreen = ([article]: Articles, isHomeScreen = false, onClose?: () => void) => {
  if (article) {
    router.open('contentHubArticle', { ...propsOf(article, onClose), isHomeScreen });
  }
};

/** Opens the same article in the calendar's tab, so that closing it leads back to the calendar. */
export const goToBenchmarkScreenFromCalendar = ([article]: Articles, onClose?: () => void) => {
  if (article) {
    router.open('calendarContentHubArticle', propsOf(article, onClose));
  }
};
