import type { IconName } from 'ui-components';

const ICONS: Readonly<Record<string, IconName>> = { m: 'imgMaleSymbol', f: 'imgFemaleSymbol' };

export const renderGenderIcon = (filterGender: string | undefined): IconName | undefined =>
  ICONS[filterGender ?? ''];
