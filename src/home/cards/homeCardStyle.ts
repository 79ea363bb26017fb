import { scaleModerate } from 'ui-components';

export const HOME_CARD_MARGIN = scaleModerate(16);

/** All cards of the home screen are equally wide. */
export const homeCardStyle = {
  alignSelf: 'stretch',
  width: 'auto',
  marginHorizontal: HOME_CARD_MARGIN,
} as const;
