import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate, Touchable } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import { BusyIndicator } from '@/common/components/BusyIndicator';
import appTypography from '@/common/styles/appTypography';
import { HOME_CARD_MARGIN } from '@/common/styles/homeCardStyle';
import sharedStyles, { cardBorderRadius } from '@/common/styles/sharedStyles';
import Analytics from '@/core/analytics/Analytics';
import { events } from '@/core/analytics/events';
import { english, gbEnglish } from '@/core/config/AppConfig';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { ArticlePicture } from './ArticlePicture';
import type { ContentHubArticleRecord } from './readContent';

const HomeArticleCard = ({ id, category, title, headerImage }: ContentHubArticleRecord) => {
  const [hasPicture, setHasPicture] = useState(false);
  const open = () => {
    Analytics.trackEvent(events.homeScreenArticlePress, 'Article opened from home', undefined, { id, title });
    router.open('contentHubArticle', { id, category, isHomeScreen: true });
  };
  return (
    <Touchable style={[sharedStyles.defaultCardStyle, styles.card]} onPress={open} testID="homeArticleCard">
      <View style={styles.texts}>
        <BodyText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4} numberOfLines={2}>
          {title}
        </BodyText>
        <BodyText style={styles.more}>{translate('common.Read More')}</BodyText>
      </View>
      <View style={styles.picture}>
        <ArticlePicture url={headerImage} style={styles.image} onLoad={() => setHasPicture(true)} />
        {!hasPicture && <BusyIndicator containerStyle={StyleSheet.absoluteFill} iconStyle={styles.busy} />}
      </View>
    </Touchable>
  );
};

/** Draws nothing while there is no article for the home screen. Articles are only in English and about soccer. */
export const HomeArticleCardContainer = () => {
  const article = useAppSelector(({ contentHub }) => contentHub.homeScreenContent[0]);
  const isArticleSuitable = useAppSelector(
    ({ profile, userData: { language } }) =>
      profile.profileData?.isSoccer === true && (language === english || language === gbEnglish),
  );
  return isArticleSuitable && article && <HomeArticleCard key={article.id} {...article} />;
};

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    minHeight: scaleModerate(110),
    marginHorizontal: HOME_CARD_MARGIN,
    marginBottom: scaleModerate(16),
  },
  texts: { flex: 4, justifyContent: 'space-between', gap: scaleModerate(12), padding: scaleModerate(20) },
  more: { ...appTypography.MARK_PRO_DARK_THEME_LINK_PRIMARY_LINK, textDecorationLine: 'underline' },
  picture: {
    flex: 2,
    borderTopRightRadius: cardBorderRadius,
    borderBottomRightRadius: cardBorderRadius,
    overflow: 'hidden',
  },
  busy: { width: scaleModerate(40), height: scaleModerate(40) },
  // Without a set size, the image would be as tall as its file.
  image: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
});
