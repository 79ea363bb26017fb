import type { Validator } from '@/common/forms/Validator';
import { notOnlyWhitespace, required } from '@/common/forms/validators';
import { translate } from '@/i18n/translate';
import { squadNameOf } from './squadsOfTeam';
import type { Team } from './Team';

const LONGEST_NAME = 45;

const isLong = (name: unknown) => String(name).length > LONGEST_NAME;

const isTeamNameValid: Validator = (name) =>
  isLong(name) ? translate('common.Team name greater than 45 characters') : undefined;

export const teamNameRules = [notOnlyWhitespace, required, isTeamNameValid];

const isSquadNameShort: Validator = (name) =>
  isLong(name) ? translate('createSquadScreen.Squad name greater than 45 characters') : undefined;

const isSquadNameNew =
  (team: Team): Validator =>
  (name) =>
    team.squads.some((squad) => squadNameOf(team, squad) === name)
      ? translate('createSquadScreen.Squad name already exists')
      : undefined;

export const newSquadNameRules = (team: Team) => [
  notOnlyWhitespace,
  required,
  isSquadNameNew(team),
  isSquadNameShort,
];

/** For a squad that has a name already. */
export const squadNameRules = [notOnlyWhitespace, required];
