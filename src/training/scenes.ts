import type { SceneLoader } from '@/core/router/SceneLoader';
import { ContentHubArticleScreen } from '@/training/screens/ContentHubArticleScreen';
import { ContentHubScreen } from '@/training/screens/ContentHubScreen';

export const trainingScenes = {
  contentHubScreen: () => ContentHubScreen,
  contentHubArticle: () => ContentHubArticleScreen,
  calendarContentHubArticle: () => ContentHubArticleScreen,
} satisfies Record<string, SceneLoader>;
