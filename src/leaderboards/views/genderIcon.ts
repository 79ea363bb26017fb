import type { IconName } from 'ui-components';

const ICONS: Readonly<Record<string, IconName>> = { m: 'imgMaleSymbol', f: 'imgFemaleSymbol' };

/** The sign of those whom a leaderboard ranks. */
export const renderGenderIcon = (filterGender: string | undefined): IconName | undefined =>
  ICONS[filterGender ?? ''];
