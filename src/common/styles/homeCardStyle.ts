import { scaleModerate } from 'ui-components';

export const HOME_CARD_MARGIN = scaleModerate(16);

/** Gives all cards of the home screen the same width. */
export const homeCardStyle = {
  alignSelf: 'stretch',
  width: 'auto',
  marginHorizontal: HOME_CARD_MARGIN,
} as const;
