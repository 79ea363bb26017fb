import { showMoreOptions } from '@/common/alerts/showMoreOptions';
import Analytics from '@/core/analytics/Analytics';
import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';
import { realSquadsOf, teamHasOneSquad } from '@/teams/squadsOfTeam';
import type { Squad, Team } from '@/teams/Team';

const option = (text: string, label: string, open: () => void) => ({
  text,
  onPress: () => {
    Analytics.trackEvent('ProfileScreen', label);
    open();
  },
});

/** The squad that can be edited: the shown one, or the team's only one. The default squad can't be edited. */
const editableSquad = (team: Team, shown: Squad | undefined) => {
  const squads = realSquadsOf(team);
  const squad = teamHasOneSquad(team) ? squads[0] : squads.find(({ squadId }) => squadId === shown?.squadId);
  return squad?.squadId === team.defaultSquadId ? undefined : squad;
};

const ownerOptions = (team: Team, shown: Squad | undefined) => {
  const squad = editableSquad(team, shown);
  const editTeam = option(translate('profileScreen.Edit Team'), 'Edit Team Button Pressed', () =>
    router.open('editTeamScreen', { team }),
  );
  return squad
    ? [
        editTeam,
        option(translate('profileScreen.Edit Current Squad'), 'Edit Squad Button Pressed', () =>
          router.open('editSquadScreen', { team, squad, canEditTitle: !teamHasOneSquad(team) }),
        ),
      ]
    : [editTeam];
};

/** Shows what the user can do with one of their teams. */
export const showTeamOptions = (team: Team, shown: Squad | undefined) => {
  Analytics.trackEvent('ProfileScreen', 'Team More Options Button Pressed');
  Analytics.trackEvent('SquadPlayerCard', 'More Options Pressed');
  const editPrivacy = option(translate('profileScreen.Edit Privacy'), 'Edit Privacy Button Pressed', () =>
    router.open('teamPrivacyScreen'),
  );
  const leaveTeam = option(translate('common.Leave Team'), 'Leave Team Button Pressed', () =>
    router.open('leaveTeamConfirmScreen', { team }),
  );
  showMoreOptions(
    team.ownedByUser
      ? [...ownerOptions(team, shown), editPrivacy]
      : [{ ...leaveTeam, style: 'destructive' }, editPrivacy],
  );
};
