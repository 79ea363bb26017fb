import type { Validator } from '@/common/forms/Validator';
import { notOnlyWhitespace, required } from '@/common/forms/validators';
import { translate } from '@/i18n/translate';
import { squadNameOf } from './squadsOfTeam';
import type { Team } from './Team';

const MAX_NAME_LENGTH = 45;

const isLong = (name: unknown) => String(name).length > MAX_NAME_LENGTH;

const isTeamNameValid: Validator = (name) =>
  isLong(name) ? translate('common.Team name greater than 45 characters') : undefined;

export const teamNameRules = [notOnlyWhitespace, required, isTeamNameValid];

const isSquadNameValid: Validator = (name) =>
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
  isSquadNameValid,
];

/** The rules for renaming a squad. */
export const squadNameRules = [notOnlyWhitespace, required];
