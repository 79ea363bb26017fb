import { router } from '@/core/router/router';
import type { ContentHubArticleRecord } from '@/training/contentHub/readContent';

type Articles = readonly ContentHubArticleRecord[];

const propsOf = ({ id, category }: ContentHubArticleRecord, onCloseButtonCallback?: () => void) => ({
  id,
  category,
  onCloseButtonCallback,
  hideRelatedArticles: true,
});

/** Opens the article that tells how to take the benchmark test; nothing while there is none. */
export const goToBenchmarkScreen = ([article]: Articles, isHomeScreen = false, onClose?: () => void) => {
  if (article) {
    router.open('contentHubArticle', { ...propsOf(article, onClose), isHomeScreen });
  }
};

/** The same over the calendar, where the article closes by its owner's own way. */
export const goToBenchmarkScreenFromCalendar = ([article]: Articles, onClose?: () => void) => {
  if (article) {
    router.open('calendarContentHubArticle', propsOf(article, onClose));
  }
};
