import { scaleModerate } from 'ui-components';
import { screenSize } from '@/platform/screen/screenSize';

const SHORT_SCREEN_HEIGHT = 700;

/**
 * The round button floats over the day's cards. `listPadding` is space below the last card, so that the user
 * can scroll the card out from under the button. On a short phone the button would cover the first card's own
 * button, so it is smaller there and has its own row below the list.
 */
export const buttonLayout = () =>
  screenSize().height < SHORT_SCREEN_HEIGHT
    ? { size: scaleModerate(44), bottom: 6, rowHeight: scaleModerate(44) + 12, listPadding: 0 }
    : { size: scaleModerate(56), bottom: 16, rowHeight: 0, listPadding: scaleModerate(96) };
