import type { SceneKey } from '@/app/sceneTree';
import { refreshCalendar } from '@/calendar/refreshCalendar';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { AppEventBus, HOME_EXIT } from '@/core/events/AppEventBus';
import { getSubPositions } from '@/core/reference/loadReferenceLists';
import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { getLatestSession } from '@/sessions/latest/latestSession';
import { getTeams, getTeamTrends } from './loadTeams';
import { realSquadsOf, WHOLE_TEAM } from './squadsOfTeam';
import { selectActiveTeam } from './teamsSlice';

/** Reports the selected team's current state to analytics. */
export const trackTeamUpdated = (): AppThunk => (_dispatch, getState) => {
  const team = selectActiveTeam(getState());
  if (team) {
    MixpanelInstance.track('Team Updated', {
      ownedByUser: team.ownedByUser,
      teamName: team.teamName,
      defaultSquadId: team.defaultSquadId,
      numberOfSquads: realSquadsOf(team).length,
      teamID: team.runvikTeamId,
      totalPlayerCount: team.squads.find(({ squadId }) => squadId === WHOLE_TEAM)?.players.length,
      isPrivate: team.isPrivate,
      pendingInvitesCount: team.pendingInvites.length,
      pendingRequestsCount: team.pendingRequests.length,
      inactivePlayersCount: team.inactivePlayers.length,
    });
  } else {
    MixpanelInstance.track('Error Tracking Team Update', { message: 'No team is selected' });
  }
};

/**
 * For each scene, the session whose refresh waits until the user leaves that scene. A session is recognised by the
 * signal that ends its requests.
 */
const pendingRefreshes = new Map<SceneKey, AbortSignal>();

/** Refreshes a screen's data at once or, while the user is looking at that screen, when they leave it. */
const refreshOnceHidden =
  (scene: SceneKey, exitEvent: string, refresh: AppThunk): AppThunk =>
  (dispatch, _getState, { api: { signal } }) => {
    if (router.currentScene() !== scene) {
      dispatch(refresh);
    } else if (pendingRefreshes.get(scene) !== signal) {
      pendingRefreshes.set(scene, signal);
      const listener = AppEventBus.listen(exitEvent, () => {
        AppEventBus.removeListener(exitEvent, listener);
        if (pendingRefreshes.get(scene) === signal) {
          pendingRefreshes.delete(scene);
        }
        dispatch(refresh);
      });
    }
  };

/**
 * Reloads everything that a change in a team may affect. `skipTeams` is for changes by `changeTeams`, which loads the
 * teams and reports the change to analytics itself.
 */
export const teamChangedRefreshAllData =
  (skipTeams = false): AppThunk =>
  (dispatch, getState) => {
    const { playerId } = getState().userData;
    if (!playerId) {
      return;
    }
    if (!skipTeams) {
      dispatch(getTeams());
      dispatch(getSubPositions());
      dispatch(trackTeamUpdated());
    }
    // The trends are reloaded at once, because a squad's card on the home screen would otherwise lack its figures.
    dispatch(getTeamTrends());
    dispatch(refreshOnceHidden('homeScreen', HOME_EXIT, getLatestSession(playerId)));
    dispatch(refreshCalendar());
  };
