import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { Avatar, scaleByHeight, scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import { webAddress } from '@/common/pictures/webAddress';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { translate } from '@/i18n/translate';
import { ArticlePicture } from '@/training/contentHub/ArticlePicture';
import { ArticleTag } from '@/training/contentHub/ArticleTag';
import type { ArticleAuthor as Author, ContentHubArticleRecord } from '@/training/contentHub/readContent';

const ArticleAuthor = ({ authorName, authorRole, authorImage = '' }: Author) => {
  const uri = webAddress(authorImage);
  return (
    <View style={styles.author}>
      <Avatar profileImage={uri ? { uri } : null} imageSize={44} />
      <View style={styles.authorTexts}>
        <BodyText style={appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2} numberOfLines={1}>
          {`${translate('contentHubArticleScreen.by')} ${authorName}`}
        </BodyText>
        {authorRole && <BodyText numberOfLines={1}>{authorRole}</BodyText>}
      </View>
    </View>
  );
};

/** An article's tag, title and author on top of its picture. */
export const ArticleHeader = ({ article }: { article: ContentHubArticleRecord }) => (
  <View style={styles.header}>
    <ArticlePicture url={article.headerImage} style={styles.picture} />
    <LinearGradient colors={SHADE} style={[StyleSheet.absoluteFill, styles.shade]} />
    <ArticleTag text={article.headingTagText} style={styles.tag} />
    <BodyText style={styles.title} isHeading>
      {article.title}
    </BodyText>
    {article.author?.authorName && <ArticleAuthor {...article.author} />}
  </View>
);

const SHADE = [`${appColors.PRIMARY_HALVORN_BLACK}00`, appColors.PRIMARY_HALVORN_BLACK] as const;

const styles = StyleSheet.create({
  header: {
    minHeight: scaleByHeight(330),
    justifyContent: 'flex-end',
    gap: scaleModerate(14),
    padding: scaleModerate(20),
  },
  // Without a set size, the image would be as tall as its file.
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  shade: { top: 50 },
  tag: { marginBottom: 'auto' },
  title: appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_1,
  author: { flexDirection: 'row', alignItems: 'center', gap: scaleModerate(12) },
  authorTexts: { flex: 1 },
});
