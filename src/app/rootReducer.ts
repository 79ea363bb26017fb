import { combineReducers, type Reducer, type UnknownAction } from '@reduxjs/toolkit';
import { attentionReducer } from '@/attention/attentionSlice';
import { demoInfoReducer } from '@/auth/demo/demoInfoSlice';
import { healthKitStatusReducer } from '@/auth/healthKit/healthKitStatusSlice';
import { introReducer } from '@/auth/intro/introSlice';
import { logoutUserSuccess } from '@/auth/session/logoutActions';
import { loginReducer } from '@/auth/signIn/loginSlice';
import { appCountriesReducer } from '@/auth/signUp/appCountriesSlice';
import { registerReducer } from '@/auth/signUp/registerSlice';
import { calendarReducer, emptyCalendar } from '@/calendar/calendarSlice';
import { formReducer } from '@/common/forms/formSlice';
import { utilReducer } from '@/core/appSettings/utilSlice';
import { errorReducer } from '@/core/errors/errorSlice';
import { loadingReducer } from '@/core/loading/loadingSlice';
import { positionReducer } from '@/core/reference/positionSlice';
import { userDataReducer } from '@/core/user/userDataSlice';
import { benchmarksReducer } from '@/leaderboards/benchmarks/benchmarksSlice';
import { featureFlagsReducer } from '@/leaderboards/featureFlagsSlice';
import { leaderboardsReducer } from '@/leaderboards/leaderboardsSlice';
import { bleStatusReducer } from '@/pod/bluetooth/bleStatusSlice';
import { flashReducer } from '@/pod/link/flashSlice';
import { podReducer } from '@/pod/podSlice';
import { pollingReducer } from '@/pod/polling/pollingSlice';
import { profileReducer } from '@/profile/profileSlice';
import { trendReducer } from '@/profile/trends/trendSlice';
import { settingsReducer } from '@/profile/units/settingsSlice';
import { sessionDetailsReducer } from '@/sessions/details/sessionDetailsSlice';
import { sessionListReducer } from '@/sessions/list/sessionListSlice';
import { pitchPlacingReducer } from '@/sessions/pitch/pitchPlacingSlice';
import { sessionSetupReducer } from '@/sessions/setup/sessionSetupSlice';
import { syncSessionsReducer } from '@/sessions/synced/syncSessionsSlice';
import { deleteAccountReducer } from '@/settings/deleteAccount/deleteAccountSlice';
import { userHelpReducer } from '@/settings/userHelp/userHelpSlice';
import { homeReducer } from '@/tabs/home/homeSlice';
import { appNotificationsReducer } from '@/tabs/home/notifications/appNotificationsSlice';
import { liveDevicesReducer } from '@/teams/live/k5LiveSlice';
import { squadSessionDetailsReducer } from '@/teams/sessions/squadSessionDetailsSlice';
import { teamsReducer } from '@/teams/teamsSlice';
import { teamTrendsReducer } from '@/teams/trends/teamTrendsSlice';
import { contentHubReducer } from '@/training/contentHub/contentHubSlice';
import { trainingPlansReducer } from '@/training/plans/trainingPlansSlice';
import { workoutReducer } from '@/training/plans/workout/workoutSlice';

/** Every slice of the app's state. Each one is defined in the folder that owns its data. */
const slices = combineReducers({
  userData: userDataReducer,
  login: loginReducer,
  calendar: calendarReducer,
  register: registerReducer,
  profile: profileReducer,
  settings: settingsReducer,
  form: formReducer,
  pod: podReducer,
  polling: pollingReducer,
  // Another name for the same state as `polling`.
  notificationState: pollingReducer,
  sessionDetails: sessionDetailsReducer,
  squadSessionDetails: squadSessionDetailsReducer,
  sessionSetup: sessionSetupReducer,
  pitchPlacing: pitchPlacingReducer,
  syncSessions: syncSessionsReducer,
  loading: loadingReducer,
  error: errorReducer,
  position: positionReducer,
  home: homeReducer,
  attention: attentionReducer,
  contentHub: contentHubReducer,
  util: utilReducer,
  teams: teamsReducer,
  teamTrends: teamTrendsReducer,
  appNotifications: appNotificationsReducer,
  userHelp: userHelpReducer,
  trend: trendReducer,
  bleStatus: bleStatusReducer,
  flash: flashReducer,
  sessionList: sessionListReducer,
  healthKitStatus: healthKitStatusReducer,
  intro: introReducer,
  demoInfo: demoInfoReducer,
  leaderboards: leaderboardsReducer,
  featureFlags: featureFlagsReducer,
  benchmarks: benchmarksReducer,
  trainingPlans: trainingPlansReducer,
  workout: workoutReducer,
  appCountries: appCountriesReducer,
  deleteAccount: deleteAccountReducer,
  k5Live: liveDevicesReducer,
});

export type RootState = ReturnType<typeof slices>;

/**
 * The state that belongs to no user. A sign-out empties all other slices, so that no player sees another's data.
 */
const keptAtSignOut = ({
  bleStatus,
  flash,
  contentHub,
  intro,
  userHelp,
  util,
  appCountries,
  calendar,
}: RootState) => ({
  bleStatus,
  flash,
  contentHub,
  intro,
  userHelp,
  util,
  appCountries: { ...appCountries, selectedCountry: null },
  calendar: { ...emptyCalendar, initialDate: calendar.initialDate },
});

export const rootReducer: Reducer<RootState, UnknownAction> = (state, action) =>
  slices(state && logoutUserSuccess.match(action) ? keptAtSignOut(state) : state, action);
