import { StyleSheet, View } from 'react-native';
import { scaleByHeight, scaleModerate, Touchable } from 'ui-components';
import { ChevronLinkButton } from '@/common/buttons/ChevronLinkButton';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import Analytics from '@/core/analytics/Analytics';
import { screens } from '@/core/analytics/screens';
import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';
import { ArticlePicture } from '@/training/contentHub/ArticlePicture';
import type { ContentHubArticleRecord } from '@/training/contentHub/readContent';

export const ContentHubArticleItem = ({ article }: { article: ContentHubArticleRecord }) => {
  const { id, category, title, description, headerImage } = article;
  const open = () => {
    Analytics.trackEvent(screens.ContentHubScreen, 'Latest article opened', undefined, { id, title });
    router.open('contentHubArticle', { id, category });
  };
  return (
    <Touchable style={styles.row} onPress={open}>
      <ArticlePicture url={headerImage} style={styles.picture} />
      <View style={styles.texts}>
        <BodyText
          style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4}
          numberOfLines={description ? 1 : 3}
        >
          {title}
        </BodyText>
        {description && (
          <BodyText style={styles.description} numberOfLines={2}>
            {description}
          </BodyText>
        )}
        <ChevronLinkButton style={styles.more}>
          {translate('common.Read More').toUpperCase()}
        </ChevronLinkButton>
      </View>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: scaleModerate(16),
    paddingHorizontal: scaleModerate(20),
    paddingVertical: scaleModerate(10),
  },
  picture: { width: scaleModerate(115), height: scaleModerate(110), borderRadius: scaleByHeight(6) },
  texts: { flex: 1, paddingVertical: scaleModerate(2) },
  description: { marginTop: scaleModerate(4), color: `${appColors.PRIMARY_HALVORN_WHITE}99` },
  more: { marginTop: 'auto' },
});
