import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { scaleByHeight, scaleModerate, Touchable } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import Analytics from '@/core/analytics/Analytics';
import { screens } from '@/core/analytics/screens';
import { router } from '@/core/router/router';
import { ArticlePicture } from '@/training/contentHub/ArticlePicture';
import { ArticleTag } from '@/training/contentHub/ArticleTag';
import type { ContentHubArticleRecord } from '@/training/contentHub/readContent';

export const ContentHubFeaturedCard = ({ article }: { article: ContentHubArticleRecord }) => {
  const { id, category, headingTagText, title, headerImage } = article;
  const open = () => {
    Analytics.trackEvent(screens.ContentHubScreen, 'Featured article opened');
    router.open('contentHubArticle', { id, category });
  };
  return (
    <Touchable style={styles.card} onPress={open}>
      <ArticlePicture url={headerImage} style={styles.picture} />
      <LinearGradient colors={SHADE} style={StyleSheet.absoluteFill} />
      <ArticleTag text={headingTagText} />
      <BodyText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3} numberOfLines={2}>
        {title}
      </BodyText>
    </Touchable>
  );
};

const SHADE = [`${appColors.PRIMARY_HALVORN_BLACK}00`, appColors.PRIMARY_HALVORN_BLACK] as const;

const styles = StyleSheet.create({
  card: {
    height: scaleModerate(160),
    justifyContent: 'space-between',
    padding: scaleModerate(16),
    borderRadius: scaleByHeight(6),
    overflow: 'hidden',
  },
  // Without a set size, the image would be as tall as its file.
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
});
