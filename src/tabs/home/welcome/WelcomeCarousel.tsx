import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import CarouselPager from '@/common/paging/CarouselPager';
import appTypography from '@/common/styles/appTypography';
import { useScreenSize } from '@/platform/screen/screenSize';
import { PictureCard } from './PictureCard';
import type { WelcomeCardData } from './welcomeCardData';

const WelcomeCard = (data: WelcomeCardData) =>
  data.welcomeTitle !== undefined && (
    <PictureCard
      title={data.welcomeTitle}
      image={data.welcomeImage}
      description={data.welcomeDescription}
      tag={data.welcomeTag}
    />
  );

const ShareCard = ({ shareTitle, shareDescription, shareImage }: WelcomeCardData) =>
  shareTitle !== undefined && (
    <PictureCard
      title={shareTitle}
      image={shareImage}
      description={shareDescription}
      titleStyle={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2}
    />
  );

/** Greets the player at the top of the home screen. */
export const WelcomeCarousel = ({ cardData }: { cardData: WelcomeCardData }) => {
  const { width } = useScreenSize();
  const pages = cardData.shareTitle === undefined ? [WelcomeCard] : [WelcomeCard, ShareCard];
  return (
    <CarouselPager
      data={pages}
      renderItem={({ item: Page }) => <Page {...cardData} />}
      pagerItemWidth={width}
      pagerViewWidth={width}
      pagerViewHeight="100%"
      hideIndicators={pages.length === 1}
      style={styles.pager}
    />
  );
};

const styles = StyleSheet.create({ pager: { marginBottom: scaleModerate(16) } });
