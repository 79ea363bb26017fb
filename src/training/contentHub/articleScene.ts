/** Identifies the article to open, by its own id or by the id in a link. */
export interface ArticleProps {
  id?: string;
  encodedUrlId?: string;
  category?: string;
  /** True when the article was opened from the home screen. */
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
