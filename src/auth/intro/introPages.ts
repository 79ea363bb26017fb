import type { ImageRequireSource } from 'react-native';
import intro1 from '@/common/img/intro1.webp';
import intro2 from '@/common/img/intro2.webp';
import intro3 from '@/common/img/intro3.webp';
import { translate } from '@/i18n/translate';

export interface IntroPageData {
  heading: string;
  text: string;
  image: ImageRequireSource;
  /** What the page shows above its heading. */
  extra: 'nothing' | 'stats' | 'badges';
  /** The analytics event that reports a visit to the page. */
  visitEvent: string;
}

export const introPages = (): readonly IntroPageData[] => [
  {
    heading: translate('introData.Track & Analyse'),
    text: translate(
      'introData.Track your distance, top speed, power, heatmaps and more to understand the strengths and weaknesses of your game and how to improve',
    ),
    image: intro1,
    extra: 'nothing',
    visitEvent: 'Scrolled to first view',
  },
  {
    heading: translate('introData.Become better'),
    text: translate(
      'introData.Based on thousands of players, these are the average improvements after just 3 months of using Halvorn One with personalised coaching',
    ),
    image: intro2,
    extra: 'stats',
    visitEvent: 'Scrolled to second view',
  },
  {
    heading: translate('introData.Improve like the pros'),
    text: translate(
      "introData.Halvorn One builds on over 10 years of experience working with the world's best players and coaches",
    ),
    image: intro3,
    extra: 'badges',
    visitEvent: 'Scrolled to third view',
  },
];
