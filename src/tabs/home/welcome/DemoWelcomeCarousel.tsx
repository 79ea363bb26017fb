import { soccerPictures } from '@/common/styles/halvornOne/sportVisuals';
import { translate } from '@/i18n/translate';
import { WelcomeCarousel } from './WelcomeCarousel';

const [, , welcomeImage] = soccerPictures;

export const DemoWelcomeCarousel = () => (
  <WelcomeCarousel cardData={{ welcomeTitle: translate('common.Welcome to Halvorn One'), welcomeImage }} />
);
