import { scaleModerate } from 'ui-components';
import { screenSize } from '@/platform/screen/screenSize';

const SHORT = 700;

/**
 * The round button lies over the day's cards, and the last one scrolls clear of it. On a short phone it would cover the
 * button of the first card, so that it is smaller there and has a row of its own.
 */
export const buttonPlace = () =>
  screenSize().height < SHORT
    ? { size: scaleModerate(44), edge: 6, row: scaleModerate(44) + 12, roomInList: 0 }
    : { size: scaleModerate(56), edge: 16, row: 0, roomInList: scaleModerate(96) };
