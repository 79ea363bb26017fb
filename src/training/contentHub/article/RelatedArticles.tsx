import { StyleSheet, View } from 'react-native';
import { scaleByHeight, scaleModerate, Touchable } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';
import { ArticlePicture } from '@/training/contentHub/ArticlePicture';
import { ArticleTag } from '@/training/contentHub/ArticleTag';
import { CardCarousel } from '@/training/contentHub/CardCarousel';
import type { ContentHubArticleRecord } from '@/training/contentHub/readContent';
import { SectionTitle } from '@/training/contentHub/SectionTitle';

interface RelatedArticleCardProps {
  article: ContentHubArticleRecord;
  onCloseButtonCallback: (() => void) | undefined;
}

const RelatedArticleCard = ({ article, onCloseButtonCallback }: RelatedArticleCardProps) => {
  const { id, category, headingTagText, title, headerImage } = article;
  return (
    <Touchable
      style={styles.card}
      onPress={() => router.push('contentHubArticle', { id, category, onCloseButtonCallback })}
    >
      <View style={styles.texts}>
        <ArticleTag text={headingTagText} />
        <BodyText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4} numberOfLines={2}>
          {title}
        </BodyText>
      </View>
      <ArticlePicture url={headerImage} style={styles.picture} />
    </Touchable>
  );
};

interface RelatedArticlesProps {
  articles: readonly ContentHubArticleRecord[];
  onCloseButtonCallback: (() => void) | undefined;
}

/** Other articles of the same category. */
export const RelatedArticles = ({ articles, onCloseButtonCallback }: RelatedArticlesProps) => (
  <>
    <SectionTitle
      title={translate('contentHubArticleScreen.Related').toUpperCase()}
      subTitle={translate('contentHubArticleScreen.Articles')}
      style={styles.title}
      textStyle={styles.titleText}
    />
    <CardCarousel
      articles={articles}
      renderCard={(article) => (
        <RelatedArticleCard article={article} onCloseButtonCallback={onCloseButtonCallback} />
      )}
    />
  </>
);

const styles = StyleSheet.create({
  title: { marginBottom: scaleModerate(16) },
  titleText: { color: appColors.PRIMARY_HALVORN_WHITE },
  card: {
    flexDirection: 'row',
    height: scaleModerate(140),
    borderRadius: scaleByHeight(6),
    overflow: 'hidden',
    backgroundColor: appColors.GREYS_GREY_1,
  },
  texts: { flex: 1, justifyContent: 'space-between', padding: scaleModerate(16) },
  picture: { width: scaleModerate(110), height: '100%' },
});
