import appColors from '@/common/styles/appColors';
import mod_1 from '@/common/styles/halvornOne/images/mod_1.webp';
import mod_2 from '@/common/styles/halvornOne/images/mod_2.webp';
import mod_3 from '@/common/styles/halvornOne/images/mod_3.webp';
import mod_AmericanFootball from '@/common/styles/halvornOne/images/mod_AmericanFootball.webp';
import mod_AussieRules from '@/common/styles/halvornOne/images/mod_AussieRules.webp';
import mod_Cricket from '@/common/styles/halvornOne/images/mod_Cricket.webp';
import mod_FieldHockey from '@/common/styles/halvornOne/images/mod_FieldHockey.webp';
import mod_GaelicFootball from '@/common/styles/halvornOne/images/mod_GaelicFootball.webp';
import mod_Hurling from '@/common/styles/halvornOne/images/mod_Hurling.webp';
import mod_Lacrosse from '@/common/styles/halvornOne/images/mod_Lacrosse.webp';
import mod_Rugby from '@/common/styles/halvornOne/images/mod_Rugby.webp';
import mod_Tennis from '@/common/styles/halvornOne/images/mod_Tennis.webp';
import { getSportIcon, SportIds } from '@/core/reference/sports';

type SportVisual = { color: string; picture: number };

const SOCCER: SportVisual = { color: appColors.SEMANTIC_SUCCESS_GREEN_DARK, picture: mod_1 };
const DEFAULT_COLOR = appColors.PRIMARY_HALVORN_ORANGE;

/** Some sports share a picture. Any other id counts as soccer. */
const sportVisuals: Readonly<Record<number, SportVisual>> = {
  [SportIds.soccer]: SOCCER,
  [SportIds.rugby]: { color: appColors.SEMANTIC_WARNING_YELLOW_DARK, picture: mod_Rugby },
  [SportIds.gaelicFootball]: { color: appColors.ORANGE_TINT_ORANGE_TINT_6, picture: mod_GaelicFootball },
  [SportIds.hurling]: { color: appColors.ORANGE_TINT_ORANGE_TINT_2, picture: mod_Hurling },
  [SportIds.rugbyLeague]: { color: appColors.PRIMARY_HALVORN_BLACK, picture: mod_Rugby },
  [SportIds.hockey]: { color: appColors.SEMANTIC_INFORMATION_BLUE_LIGHT, picture: mod_FieldHockey },
  [SportIds.tennis]: { color: DEFAULT_COLOR, picture: mod_Tennis },
  [SportIds.lacrosse]: { color: DEFAULT_COLOR, picture: mod_Lacrosse },
  [SportIds.americanFootball]: { color: DEFAULT_COLOR, picture: mod_AmericanFootball },
  [SportIds.aussieRules]: { color: DEFAULT_COLOR, picture: mod_AussieRules },
  [SportIds.basketball]: { color: DEFAULT_COLOR, picture: mod_1 },
  [SportIds.baseball]: { color: DEFAULT_COLOR, picture: mod_1 },
  [SportIds.volleyball]: { color: DEFAULT_COLOR, picture: mod_1 },
  [SportIds.cricket]: { color: DEFAULT_COLOR, picture: mod_Cricket },
};

const visualOf = (sportId?: number) => (sportId === undefined ? undefined : sportVisuals[sportId]) ?? SOCCER;

export const renderSportIcon = getSportIcon;
export const renderSportIconColor = (sportId?: number) => visualOf(sportId).color;
export const renderModImage = (sportId?: number) => visualOf(sportId).picture;

/** The pictures for soccer. The success screens show them in turn. */
export const soccerPictures = [mod_1, mod_2, mod_3] as const;
