/** How an article is opened: by its own id, or by the one that a link carries. */
export interface ArticleProps {
  id?: string;
  encodedUrlId?: string;
  category?: string;
  isHomeScreen?: boolean;
  hideRelatedArticles?: boolean;
  onCloseButtonCallback?: () => void;
}

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    contentHubArticle: ArticleProps;
    calendarContentHubArticle: ArticleProps;
  }
}
