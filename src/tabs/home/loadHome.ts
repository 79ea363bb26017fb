import { RESET_PLANNED_MATCH_DAYS } from '@/calendar/calendarSlice';
import { getNextMatchDay } from '@/calendar/nextMatchDay';
import { loadNoDeviceData } from '@/core/appSettings/loadAppSettings';
import { OfflineModeEnabled } from '@/core/config/AppConfig';
import { AppEventBus, CLOSE_LOAD_LIGHTBOX, HOME_SCREEN_MOUNT_EVENT } from '@/core/events/AppEventBus';
import { setUserKiosk } from '@/core/kiosk';
import { getSports, getSubPositions } from '@/core/reference/loadReferenceLists';
import { asyncRemoveOldKeys } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { isStrvSubAccount } from '@/core/userTypes';
import { beginLeaderboardsPoll } from '@/leaderboards/leaderboardsPoll';
import { getTimeZone } from '@/platform/device/timeZone';
import { loadAvatar } from '@/profile/avatar/avatar';
import { getPersonalBests, getProfile } from '@/profile/loadProfile';
import { getUserMetrics } from '@/profile/units/metricUnits';
import { getLatestSession } from '@/sessions/latest/latestSession';
import { getTeams, getTeamTrends } from '@/teams/loadTeams';
import { getContentHubContent } from '@/training/contentHub/contentHubActions';
import { getProductEditorials, getTrevaniEditorials } from '@/training/editorials/editorials';
import { getActiveTrainingPlan } from '@/training/plans/activeTrainingPlan';
import { getAllTrainingPlans } from '@/training/plans/allTrainingPlans';
import { sendWorkouts } from '@/training/plans/workout/completeWorkout';

/** A request without an answer must not keep the splash open. It takes another second to fade. */
const PATIENCE_MS = 7000;

/** A splash that only flashes up looks like a fault. */
const SHORTEST_SPLASH_MS = 2000;

/** The first question for the time zone keeps a slow phone as busy as a whole screen: the other cards come first. */
const EDITORIALS_PAUSE_MS = 1500;

const loadEditorials =
  (userId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await sleep(EDITORIALS_PAUSE_MS);
    const timeZone = await getTimeZone().catch(() => 'UTC');
    dispatch(getTrevaniEditorials(userId, timeZone));
    dispatch(getProductEditorials(userId, timeZone));
  };

/**
 * Asks for all that the home screen shows, each thing by itself. Resolves when what decides on the screen's
 * layout and on the tabs has answered.
 */
export const refreshHome = (): AppThunk<Promise<unknown>> => (dispatch, getState) => {
  const { userId, playerId, userType } = getState().userData;
  if (userId === null || playerId === null) {
    return Promise.resolve();
  }
  const isReady = Promise.all([dispatch(getProfile(playerId)), dispatch(getLatestSession(playerId))]);
  dispatch(getNextMatchDay(playerId));
  dispatch(getPersonalBests(playerId));
  dispatch(getTeams());
  dispatch(getTeamTrends());
  dispatch(loadAvatar(playerId));
  dispatch(getUserMetrics());
  dispatch(loadNoDeviceData());
  dispatch(getSports());
  dispatch(getSubPositions());
  dispatch(beginLeaderboardsPoll());
  dispatch(loadEditorials(userId));
  dispatch(getContentHubContent());
  if (!isStrvSubAccount(userType)) {
    dispatch(sendWorkouts());
    dispatch(getActiveTrainingPlan());
    dispatch(getAllTrainingPlans());
  }
  return isReady;
};

/** Loads the home screen again if the server had no answer for it: nothing else does while the network is there. */
export const fillHome = (): AppThunk => (dispatch, getState) => {
  const { home, profile, calendar } = getState();
  const isComplete = home.latestSessionStatus === 'arrived' && profile.profileData && calendar.knowsNextPlans;
  if (home.latestSessionStatus !== 'awaited' && !isComplete) {
    dispatch(refreshHome());
  }
};

/**
 * Runs after every sign-in. The splash of the screen that was opened at `openedAt` ends with it, and then waiting
 * links are followed.
 */
export const loadHome =
  (openedAt: number): AppThunk<Promise<void>> =>
  async (dispatch, getState, { api }) => {
    setUserKiosk(getState().userData.isRunvikKiosk ?? false);
    if (OfflineModeEnabled) {
      asyncRemoveOldKeys();
    }
    dispatch(RESET_PLANNED_MATCH_DAYS());
    await Promise.race([dispatch(refreshHome()), sleep(PATIENCE_MS)]);
    await sleep(Math.max(0, openedAt + SHORTEST_SPLASH_MS - Date.now()));
    if (!api.signal.aborted) {
      AppEventBus.emit(CLOSE_LOAD_LIGHTBOX);
      AppEventBus.emit(HOME_SCREEN_MOUNT_EVENT);
    }
  };
