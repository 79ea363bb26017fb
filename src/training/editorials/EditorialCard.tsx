import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate } from 'ui-components';
import { openExternalUrl } from '@/common/alerts/openExternalUrl';
import { MainButton } from '@/common/buttons/MainButton';
import TagInfo from '@/common/cards/TagInfo';
import BodyText from '@/common/components/BodyText';
import { BusyIndicator } from '@/common/components/BusyIndicator';
import { CachedImageBackground } from '@/common/pictures/CachedImageBackground';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { cardBorderRadius } from '@/common/styles/cardStyles';
import Analytics, { AnalyticsEvent } from '@/core/analytics/Analytics';
import { AnalyticsEventNames } from '@/core/analytics/AnalyticsEventNames';
import { StoreUrl } from '@/core/config/AppConfig';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { AdvicePicture } from '@/training/advice/AdvicePicture';
import { CopyDiscountLine, DiscountPill } from './DiscountCode';
import type { Editorial } from './Editorial';

interface EditorialCardProps {
  editorial: Editorial;
  /** Shows a hint that there are more cards. */
  showBottomSwipe: boolean;
  isProductImage: boolean;
  isLoading: boolean;
  runvikDiscountCode: string | null;
}

const reportTap = () =>
  Analytics.trackEvent('EditorialCard', 'Tap', new AnalyticsEvent(AnalyticsEventNames.editorialCardTapped));

const SwipeHint = () => (
  <View style={styles.hint}>
    <BodyText style={appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1}>
      {translate('editorialCard.Swipe left to learn more')}
    </BodyText>
    <Icon name="icon24PxArrowLeftBack" size={scaleModerate(18)} color={appColors.PRIMARY_HALVORN_ORANGE} />
  </View>
);

const KindTag = ({ tag }: Editorial) =>
  tag && <TagInfo text={tag} icon={<Icon name="icon24PxInformation" size={12} />} style={styles.tag} />;

const Title = ({ children }: { children: string | undefined }) => (
  <BodyText style={styles.title} numberOfLines={3} isHeading>
    {children}
  </BodyText>
);

const Description = ({ description, lines = 10 }: Editorial & { lines?: number }) =>
  description && <BodyText numberOfLines={lines}>{description}</BodyText>;

/** Leaves out a leading "_", which has a meaning only for the server. */
const titleOnPicture = ({ title }: Editorial) => title?.replace(/^_/, '');

const BuyNowButton = () => {
  const link = useAppSelector(({ util }) => util.storeLink) || StoreUrl;
  const buy = () => {
    Analytics.trackEvent('Strivon Session Card', 'Website link pressed');
    openExternalUrl(link);
  };
  return (
    <MainButton primary onPress={buy}>
      {translate('common.Buy now')}
    </MainButton>
  );
};

const CardContent = ({
  editorial,
  showBottomSwipe,
  isProductImage,
  runvikDiscountCode: code,
}: EditorialCardProps) => {
  const hint = showBottomSwipe && <SwipeHint />;
  const pictureProps = {
    imageUrl: editorial.imageUrl,
    tag: undefined,
    shadeStart: 0.3,
    style: styles.picture,
  };
  switch (Number.parseInt(String(editorial.cardType), 10)) {
    // A small picture between the title and the text.
    case 1:
      return (
        <View style={[styles.texts, styles.grey]}>
          <KindTag {...editorial} />
          <Title>{editorial.title}</Title>
          <CachedImageBackground source={editorial.imageUrl} resizeMode="contain" style={styles.small} />
          <Description {...editorial} />
        </View>
      );
    // Texts only.
    case 2:
      return (
        <View style={[styles.texts, styles.grey]}>
          <KindTag {...editorial} />
          <Title>{editorial.title}</Title>
          <Description {...editorial} />
          {hint}
        </View>
      );
    // A picture without a title, and the text below it.
    case 4:
      return (
        <View style={[styles.filling, styles.grey]}>
          <CachedImageBackground
            source={editorial.imageUrl}
            style={isProductImage ? styles.productPicture : styles.coachingPicture}
          />
          <View style={styles.below}>
            <Description {...editorial} />
          </View>
        </View>
      );
    // All texts on the picture.
    case 5:
    case 7:
      return (
        <AdvicePicture {...pictureProps} tag={editorial.tag}>
          <Title>{titleOnPicture(editorial)}</Title>
          <Description {...editorial} />
          {hint}
        </AdvicePicture>
      );
    // The title on the picture, and the text below it.
    case 6:
      return (
        <View style={[styles.filling, styles.grey]}>
          <AdvicePicture {...pictureProps}>
            <Title>{titleOnPicture(editorial)}</Title>
          </AdvicePicture>
          <View style={styles.below}>
            <Description {...editorial} />
            {hint}
          </View>
        </View>
      );
    // An offer: texts, a discount code and a link to the shop, all on the picture.
    case 8:
      return (
        <AdvicePicture {...pictureProps}>
          {code && <DiscountPill code={code} />}
          <Title>{titleOnPicture(editorial)}</Title>
          {/* Fewer lines than elsewhere, since the code and the button need room too. */}
          <Description {...editorial} lines={5} />
          {hint}
          {code && <CopyDiscountLine code={code} />}
          <View style={styles.buy}>
            <BuyNowButton />
          </View>
        </AdvicePicture>
      );
    default:
      return (
        <View style={styles.texts}>
          <Title>{editorial.title}</Title>
          <Description {...editorial} />
        </View>
      );
  }
};

/** One message, in the layout that the server has chosen by its `cardType`. */
export const EditorialCard = (props: EditorialCardProps) => (
  <View style={styles.card} onStartShouldSetResponder={() => true} onResponderRelease={reportTap}>
    <CardContent {...props} />
    {props.isLoading && <BusyIndicator containerStyle={styles.busy} />}
  </View>
);

const paddedColumn = { gap: scaleModerate(10), padding: scaleModerate(20) } as const;

const styles = StyleSheet.create({
  card: { flex: 1, borderRadius: cardBorderRadius, overflow: 'hidden' },
  grey: { backgroundColor: appColors.GREYS_GREY_1 },
  texts: { ...paddedColumn, flex: 1, justifyContent: 'flex-end' },
  tag: { marginBottom: 'auto' },
  below: paddedColumn,
  filling: { flex: 1 },
  // Shrinks when the text below is long.
  picture: { flex: 1, minHeight: 0 },
  title: appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_1,
  small: { height: scaleModerate(45) },
  // Takes the height that the text leaves free.
  productPicture: { flexGrow: 1, flexShrink: 1, flexBasis: scaleModerate(280, 0.3) },
  coachingPicture: { flexGrow: 1, flexShrink: 1, flexBasis: scaleModerate(230, 0.3) },
  hint: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: scaleModerate(12),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: appColors.GREYS_GREY_4,
  },
  buy: { marginTop: scaleModerate(12) },
  busy: { position: 'absolute', top: scaleModerate(20), right: scaleModerate(20) },
});
