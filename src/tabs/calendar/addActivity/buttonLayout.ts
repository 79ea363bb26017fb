import { scaleModerate } from 'ui-components';
import { screenSize } from '@/platform/screen/screenSize';

const SHORT = 700;

/**
 * The round button floats over the day's cards, and space below the last card lets the user scroll it clear. On a
 * short phone it would cover the first card's own button, so it is smaller and has its own row.
 */
export const buttonLayout = () =>
  screenSize().height < SHORT
    ? { size: scaleModerate(44), edge: 6, rowHeight: scaleModerate(44) + 12, listPadding: 0 }
    : { size: scaleModerate(56), edge: 16, rowHeight: 0, listPadding: scaleModerate(96) };
