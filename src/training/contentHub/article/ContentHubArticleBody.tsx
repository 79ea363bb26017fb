import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { MainButton } from '@/common/buttons/MainButton';
import { contentHubArticleCardStyles } from '@/common/styles/sharedStyles';
import Analytics from '@/core/analytics/Analytics';
import { screens } from '@/core/analytics/screens';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { contentHubArticleTypes } from '@/training/contentHub/ContentAnswer';
import { getArticleFeedback, setArticleFeedback } from '@/training/contentHub/contentHubActions';
import { Markdown } from '@/training/contentHub/markdown/Markdown';
import type { ContentHubArticleRecord } from '@/training/contentHub/readContent';
import { ArticleHeader } from './ArticleHeader';
import { DrillArticleContent } from './DrillArticleContent';
import { shareArticle } from './shareArticle';
import { UserFeedbackComponent } from './UserFeedbackComponent';

const ArticleFeedback = ({ id, title }: ContentHubArticleRecord) => {
  const dispatch = useAppDispatch();
  /** Undefined until the user's rating is loaded. */
  const [liked, setLiked] = useState<boolean | null>();

  useEffect(() => {
    dispatch(getArticleFeedback(id)).then(setLiked);
  }, [dispatch, id]);

  const send = (isLiked: boolean) => {
    Analytics.trackEvent(
      screens.ContentHubArticleScreen,
      `Feedback set as ${isLiked ? 'liked' : 'disliked'}`,
      undefined,
      { isLiked, id, title },
    );
    return dispatch(setArticleFeedback(id, isLiked, title));
  };
  return liked !== undefined && <UserFeedbackComponent initialValue={liked} onFeedbackChange={send} />;
};

/** An article with buttons to rate and to share it. The demo does not show these buttons. */
export const ContentHubArticleBody = ({ article }: { article: ContentHubArticleRecord }) => {
  const dispatch = useAppDispatch();
  const isDemo = useAppSelector(({ userData }) => userData.isDemo);
  return (
    <>
      <View style={contentHubArticleCardStyles.articleCardContainerStyle}>
        <ArticleHeader article={article} />
        {article.contentType === contentHubArticleTypes.drill ? (
          <DrillArticleContent article={article} />
        ) : (
          <View style={styles.blog}>
            <Markdown>{article.body ?? ''}</Markdown>
          </View>
        )}
      </View>
      {!isDemo && (
        <>
          <ArticleFeedback {...article} />
          <View style={styles.share}>
            <MainButton primary onPress={() => dispatch(shareArticle(article))}>
              {translate('common.share')}
            </MainButton>
          </View>
        </>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  blog: { padding: 20 },
  share: { margin: scaleModerate(20) },
});
