import { RESET_PLANNED_MATCH_DAYS } from '@/calendar/calendarSlice';
import { getNextMatchDay } from '@/calendar/nextMatchDay';
import { runLoad } from '@/common/loading/runLoad';
import { affects, type Change, type Subject } from '@/core/api/changes/change';
import { loadNoDeviceData } from '@/core/appSettings/loadAppSettings';
import { AppEventBus, CLOSE_LOAD_LIGHTBOX, HOME_SCREEN_MOUNT_EVENT } from '@/core/events/AppEventBus';
import { setUserKiosk } from '@/core/kiosk';
import { getSports, getSubPositions } from '@/core/reference/loadReferenceLists';
import type { AppThunk } from '@/core/store/AppThunk';
import { getToday } from '@/core/time/time';
import { sleep } from '@/core/time/waiting';
import { isStrvSubAccount } from '@/core/userTypes';
import { recheckLeaderboards, refreshChangedLeaderboards } from '@/leaderboards/leaderboardsPoll';
import { getTimeZone } from '@/platform/device/timeZone';
import { loadAvatar } from '@/profile/avatar/avatar';
import { getPersonalBests, getProfile } from '@/profile/loadProfile';
import { getUserMetrics } from '@/profile/units/metricUnits';
import { getLatestSession } from '@/sessions/latest/latestSession';
import { getTeams, getTeamTrends } from '@/teams/loadTeams';
import { teamChangedRefreshAllData } from '@/teams/teamChanged';
import { getContentHubContent } from '@/training/contentHub/contentHubActions';
import { getProductEditorials, getTrevaniEditorials } from '@/training/editorials/editorials';
import { getActiveTrainingPlan } from '@/training/plans/activeTrainingPlan';
import { getAllTrainingPlans } from '@/training/plans/allTrainingPlans';
import { sendWorkouts } from '@/training/plans/workout/completeWorkout';
import { HOME_REFRESHED, SET_HOME_PART_MISSING } from './homeSlice';

/** The splash closes after this time even if a request has no answer. It takes another second to fade. */
const MAX_SPLASH_MS = 7000;

/** The splash stays at least this long: one that disappeared at once would look like an error. */
export const MIN_SPLASH_MS = 2000;

/** Finding the time zone for the first time keeps a slow phone busy, so the other cards load first. */
const EDITORIALS_PAUSE_MS = 1500;

const loadEditorials =
  (userId: number): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    await sleep(EDITORIALS_PAUSE_MS);
    const timeZone = await getTimeZone().catch(() => 'UTC');
    const arrivals = [getTrevaniEditorials(userId, timeZone), getProductEditorials(userId, timeZone)].map(
      (load) => dispatch(load),
    );
    return (await Promise.all(arrivals)).every(Boolean);
  };

interface Player {
  userId: number;
  playerId: number;
}

/** All parts of the home screen's data, each with its request. */
const parts = {
  profile: ({ playerId }) => getProfile(playerId),
  latestSession: ({ playerId }) => getLatestSession(playerId),
  avatar: ({ playerId }) => loadAvatar(playerId),
  nextPlans: ({ playerId }) => getNextMatchDay(playerId),
  personalBests: ({ playerId }) => getPersonalBests(playerId),
  teams: getTeams,
  teamTrends: getTeamTrends,
  units: getUserMetrics,
  firstSteps: loadNoDeviceData,
  sports: getSports,
  positions: getSubPositions,
  editorials: ({ userId }) => loadEditorials(userId),
  articles: getContentHubContent,
  activePlan: getActiveTrainingPlan,
  trainingPlans: getAllTrainingPlans,
} satisfies Record<string, (player: Player) => AppThunk<Promise<boolean>>>;

export type Part = keyof typeof parts;

const isPart = (name: string): name is Part => name in parts;

/** These decide on the screen's layout and on the tabs. */
const LAYOUT_PARTS: readonly Part[] = ['profile', 'latestSession'];

/** Managed players get no training plans. */
const PLAN_PARTS: readonly Part[] = ['activePlan', 'trainingPlans'];

export const loadHomePart =
  (part: Part): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { userId, playerId } = getState().userData;
    if (userId === null || playerId === null) {
      return;
    }
    const { needsReload: isMissing } = await runLoad(() => dispatch(parts[part]({ userId, playerId })));
    if (isMissing !== getState().home.missingParts.includes(part)) {
      dispatch(SET_HOME_PART_MISSING({ part, isMissing }));
    }
  };

/** Loads each part of the home screen separately. Resolves when the layout is decided. */
export const refreshHome = (): AppThunk<Promise<unknown>> => (dispatch, getState) => {
  const { playerId, userType } = getState().userData;
  if (playerId === null) {
    return Promise.resolve();
  }
  dispatch(HOME_REFRESHED({ at: Date.now() }));
  const isManaged = isStrvSubAccount(userType);
  const layoutLoads = Promise.all(LAYOUT_PARTS.map((part) => dispatch(loadHomePart(part))));
  dispatch(recheckLeaderboards());
  for (const part of Object.keys(parts).filter(isPart)) {
    if (!LAYOUT_PARTS.includes(part) && !(isManaged && PLAN_PARTS.includes(part))) {
      dispatch(loadHomePart(part));
    }
  }
  if (!isManaged) {
    dispatch(sendWorkouts());
  }
  return layoutLoads;
};

/** The parts to load again after a change of each subject. */
const CHANGED_PARTS: Readonly<Record<Subject, readonly Part[]>> = {
  sessions: ['profile', 'latestSession', 'personalBests'],
  schedule: ['nextPlans'],
  plan: ['activePlan'],
  profile: ['profile'],
  units: ['units', 'profile', 'latestSession', 'personalBests', 'teamTrends', 'nextPlans'],
  teams: ['teams', 'positions'],
};

export const refreshChangedParts =
  (change: Change): AppThunk =>
  (dispatch) => {
    for (const part of CHANGED_PARTS[change.subject]) {
      dispatch(loadHomePart(part));
    }
    // Today's planned match or training makes way for its session, and comes back if that is deleted.
    if (change.subject === 'sessions' && affects(change, getToday())) {
      dispatch(loadHomePart('nextPlans'));
    }
    if (change.subject === 'teams') {
      // The teams themselves are among the parts above.
      const skipTeams = true;
      dispatch(teamChangedRefreshAllData(skipTeams));
    }
    dispatch(refreshChangedLeaderboards(change));
  };

/** A session changes the figures of the player's squads, too. */
export const reloadSquadFigures = (): AppThunk => (dispatch, getState) => {
  if (getState().teams.selectedTeamId !== null) {
    dispatch(loadHomePart('teams'));
    dispatch(loadHomePart('teamTrends'));
  }
};

/** Loads the parts again that did not load, or that came only from the phone's cache. */
export const reloadMissingParts = (): AppThunk => (dispatch, getState) => {
  const { missingParts } = getState().home;
  // Without the current teams, these two were loaded for the old squads.
  const outdated = missingParts.includes('teams') ? ['teamTrends', 'latestSession'] : [];
  for (const part of [...new Set([...missingParts, ...outdated])].filter(isPart)) {
    dispatch(loadHomePart(part));
  }
};

/**
 * Runs after every sign-in. Closes the splash once the layout is decided or `MAX_SPLASH_MS` have passed, but
 * not before `minSplash` resolves. Links that have waited for the home screen are then followed.
 */
export const loadHome =
  (minSplash: Promise<void>): AppThunk<Promise<void>> =>
  async (dispatch, getState, { api }) => {
    setUserKiosk(getState().userData.isRunvikKiosk ?? false);
    dispatch(RESET_PLANNED_MATCH_DAYS());
    await Promise.race([dispatch(refreshHome()), sleep(MAX_SPLASH_MS)]);
    await minSplash;
    if (!api.signal.aborted) {
      AppEventBus.emit(CLOSE_LOAD_LIGHTBOX);
      AppEventBus.emit(HOME_SCREEN_MOUNT_EVENT);
    }
  };
