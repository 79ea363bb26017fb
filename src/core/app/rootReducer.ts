import { combineReducers } from '@reduxjs/toolkit';
import { appCountriesReducer } from '../../auth/appCountriesReducer';
import { demoInfoReducer } from '../../auth/demoInfoReducer';
import { healthKitStatusReducer } from '../../auth/healthKitStatusReducer';
import { introReducer } from '../../auth/introReducer';
import { loginReducer } from '../../auth/loginReducer';
import { registerReducer } from '../../auth/registerReducer';
import { calendarReducer } from '../../calendar/reducer';
import { formReducer } from '../../common/forms/reducer';
import { appNotificationsReducer } from '../../home/notifications/reducer';
import { homeReducer } from '../../home/reducer';
import { benchmarksReducer } from '../../leaderboards/benchmarks/reducer';
import { leaderboardsReducer } from '../../leaderboards/reducer';
import { bleStatusReducer } from '../../pod/bleStatus/reducer';
import { podReducer } from '../../pod/reducer';
import { profileReducer } from '../../profile/reducer';
import { teamTrendsReducer } from '../../profile/teamTrends/reducer';
import { trendReducer } from '../../profile/trends/reducer';
import { userDataReducer } from '../../profile/userData/reducer';
import { sessionDetailsReducer } from '../../sessions/details/reducer';
import { sessionListReducer } from '../../sessions/list/reducer';
import { sessionSetupReducer } from '../../sessions/setup/reducer';
import { syncSessionsReducer } from '../../sessions/synced/reducer';
import { deleteAccountReducer } from '../../settings/deleteAccount/reducer';
import { settingsReducer } from '../../settings/reducer';
import { userHelpReducer } from '../../settings/userHelp/reducer';
import { k5LiveReducer } from '../../teams/live/reducer';
import { teamsReducer } from '../../teams/reducer';
import { squadSessionDetailsReducer } from '../../teams/sessions/reducer';
import { contentHubReducer } from '../../training/contentHub/reducer';
import { trainingPlansReducer } from '../../training/reducer';
import { featureFlagsReducer } from '../appSettings/featureFlagsReducer';
import { utilReducer } from '../appSettings/utilReducer';
import { errorReducer } from '../errors/errors';
import { loadingReducer } from '../loading/loading';
import { pollingReducer } from '../polling/pollingReducer';
import { positionReducer } from '../reference/positionReducer';

/** Every slice of the app's state, each kept by the subject that owns the data. */
export const rootReducer = combineReducers({
  userData: userDataReducer,
  login: loginReducer,
  calendar: calendarReducer,
  register: registerReducer,
  profile: profileReducer,
  settings: settingsReducer,
  form: formReducer,
  pod: podReducer,
  polling: pollingReducer,
  notificationState: pollingReducer,
  sessionDetails: sessionDetailsReducer,
  squadSessionDetails: squadSessionDetailsReducer,
  sessionSetup: sessionSetupReducer,
  syncSessions: syncSessionsReducer,
  loading: loadingReducer,
  error: errorReducer,
  position: positionReducer,
  home: homeReducer,
  contentHub: contentHubReducer,
  util: utilReducer,
  teams: teamsReducer,
  teamTrends: teamTrendsReducer,
  appNotifications: appNotificationsReducer,
  userHelp: userHelpReducer,
  trend: trendReducer,
  bleStatus: bleStatusReducer,
  sessionList: sessionListReducer,
  healthKitStatus: healthKitStatusReducer,
  intro: introReducer,
  demoInfo: demoInfoReducer,
  leaderboards: leaderboardsReducer,
  featureFlags: featureFlagsReducer,
  benchmarks: benchmarksReducer,
  trainingPlans: trainingPlansReducer,
  appCountries: appCountriesReducer,
  deleteAccount: deleteAccountReducer,
  k5Live: k5LiveReducer,
});

export type RootState = ReturnType<typeof rootReducer>;
