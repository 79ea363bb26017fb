import { endpoint } from './endpoint';

/** Every path of the app server, relative to its base address. The local server takes its routes from here. */

// Editorials
export const TREVANI_EDITORIAL = 'editorials/trevani';
export const PRODUCT_EDITORIAL = 'editorials/product';
export const SET_EDITORIAL_SEEN = endpoint('editorials/:userId/:editorialType');

// System
export const GAMEFORMATS_SPORT = endpoint('system/gameformats/:sportId');
export const SYSTEM_SETTINGS = 'system/settings';
export const SYSTEM_DEVICE_OPTIONS = 'system/device/options';
export const SYSTEM_NO_DEVICE_DATA = 'system/device/none';
export const SYSTEM_STATUS = 'system/status';

// User, account
export const AUTH_USER = 'user/login';
export const AUTH_DEMO_USER = 'user/demoLogin';
export const REQUEST_RESET_PASSWORD = 'user/password/reset/generate';
export const VALIDATE_RESET_PASSWORD = 'user/password/reset/validate';
export const VALIDATE_EMAIL = 'user/register/email/validate';
export const REGISTER_USER_WITHOUT_DETAILS = 'user/register/new';
export const VALIDATE_EXTERNAL_TOKEN = 'user/register/validateExternalToken';
export const SEND_MAGIC_SIGNIN_LINK = 'users/sendSignInLink';
export const SSO_SIGNIN = endpoint('user/ssoLogin/:ssoKey');
export const GET_POSITIONS = 'system/positions';
export const GET_SPORTS = 'system/sports';
export const GET_SUBPOSITIONS = 'system/positions/subpositions';
export const GET_SUBPOSITIONS_FORMATION = 'system/positions/subpositions/formation';
export const GET_SUBPOSITIONS_SPORT = endpoint('system/positions/subpositions/:sportId');
export const GET_SYSTEM_METRICS = 'system/metrics/units';
export const GET_DIGITAL_AGE_CONSENT = endpoint('system/digitalAgeConsent/:lat/:lng');
export const GET_USER_METRICS = 'user/metrics/units';
export const UPDATE_USER_METRICS = 'user/metrics/units';
export const CHANGE_PASSWORD = 'user/password';
export const CREATE_PASSWORD = 'user/password/new';
export const UPDATE_USER_WEIGHT_TYPE = 'user/userSettings/weightType';
export const CHANGE_EMAIL = 'user/email';
export const GET_APP_NEWS = endpoint('news/:appNewsContentID');
export const SEND_RATING = 'featurerating';
export const SET_APP_NEWS_SEEN = 'news/seen';
export const SET_APP_NEWS_DISMISSED = 'news/dismissed';
export const GET_AMAZON_REVIEW_LINK = endpoint('review/amazon/:countryCode');

// Sessions
export const SESSION_DETAILS = endpoint('session/:sessionId');
export const SESSION_FIVE_MIN = endpoint('session/:sessionId/fiveminute');
export const SESSION_HEATMAP = endpoint('session/:sessionId/heatmap');
export const SESSION_POSITIONAL = endpoint('session/:sessionId/positional/splits');
export const SESSION_DETAILS_CARDS = endpoint('session/:playerId/:sessionId/cards');
export const SET_SESSION_DETAILS = endpoint('session/:sessionId');
export const SESSION_POWER_MAP = endpoint('session/:activityId/powerplays');
export const SESSION_STATS_DISTANCE = endpoint('session/:sessionId/stats/distance');
export const GET_UNSET_SESSIONS = endpoint('sessions/:playerId/unset');
export const DELETE_SYNCED_SESSION = endpoint('sessions/:sessionId');
export const DELETE_PLANNED_SESSION = endpoint('sessions/planned/:plannedSessionId');
export const SAVE_PLANNED_SESSION_DETAILS = endpoint('session/planned/:plannedSessionId');
export const SESSION_UPLOAD = 'session';
export const SESSION_POSITIONAL_DATA = endpoint('session/:sessionId/positional');
export const SESSION_PROCOMPARE = endpoint('procompare/:sessionId');
export const SESSION_PROCOMPARE_FEEDBACK = endpoint('procompare/:sessionId/feedback');
export const SESSION_INSIGHTS = endpoint('session/:sessionId/insights');
export const SESSION_ADVICE_CARDS = endpoint('session/:sessionId/advicecards');
export const SESSION_CARDS = 'session/cards/list';
export const GET_SESSION_SPORTS = endpoint('sessions/:userId/sessionSports');
export const CLEAR_UPLOADS = 'session/clearuploads';

// Calendar and day cards
export const CALENDAR_SESSION_DAYS = endpoint('calendar/:playerId/:fromTimestamp/:toTimestamp');
export const CALENDAR_SCHEDULE_SESSIONS = endpoint('weeksetup/:startTimestamp/:endTimestamp');
export const DAY_CARDS = endpoint('daycards/:playerId/:dayStartUnixTimestamp');
export const DAY_CARDS_BATCH = endpoint('daycards/:playerId/grouped');
export const DAY_CARDS_RANGE = endpoint('daycards/:playerId/range/:startTimestamp/:endTimestamp');
export const NEXT_MATCH_DAY = endpoint('daycards/:playerId/:fromTimestamp/next');
export const SESSION_LATEST = endpoint('daycards/:playerId/latest');

// Pods
export const POD = 'pod';
export const UNPAIR_POD = endpoint('pod/:mpuId');
export const LAST_UPLOADED = endpoint('pod/:mpuId/latest');
export const UPDATE_FLIGHT_MODE = endpoint('pod/:mpuId/flightMode');
export const UPDATE_FIRMWARE = endpoint('pod/:mpuId/latestFirmware');
export const TURN_OFF_FORCE_POD_UPDATE = endpoint('pod/:uuid/turnForceUpdateOff');
export const LOG_FACTORY_RESET = 'factoryreset';

// Firmware
export const FIRMWARE = 'firmware';
export const FIRMWARE_LATEST_VERSION = 'firmware/latest';

// Pitches
export const PITCH = endpoint('pitch/:pitchId');

// Trends
export const GET_TREND_DATA = endpoint('trends/:date/:dayFilter/:playerId');
export const GET_LATEST_TREND_DATA = endpoint('trends/:date/:sessionType/:playerId/latest');

// Profile
export const GET_PROFILE = endpoint('profile/:playerId');
export const GET_PERSONAL_BEST = endpoint('profile/:playerId/personalbests');
export const UPDATE_PROFILE = endpoint('profile/:playerId');
export const UPDATE_SPORT = endpoint('profile/:playerId/sport');
export const PLAYER_AVATAR = endpoint('player/:playerId/avatar');
export const UPDATE_PROFILE_SCREEN_MODE = endpoint('profile/team/:isTeamSelected');

// Coaching feedback
export const TREVANI_SESSION_RATING = endpoint('session/:sessionId/rating');

// Feedback
export const SEND_FEEDBACK = 'feedback';

// Support
export const SEND_SUPPORT = 'support';
export const STORE_LINK = 'support/buynow';

// Squads
export const SQUAD_SESSION_DAY_METRICS = endpoint('squads/:squadId/session/:dayStartTimestamp');
export const FILTERED_SQUAD_SESSION_DAY_METRICS = endpoint(
  'squads/:squadId/session/:dayStartTimestamp/:coachSessionFilterId',
);
export const CREATE_SQUAD_SESSION_FILTER = endpoint('squads/:squadId/session/:dayStartTimestamp/filter');
export const UPDATE_SQUAD_SESSION_FILTER = endpoint(
  'squads/:squadId/session/:dayStartTimestamp/filter/:coachSessionFilterId',
);
export const DELETE_SQUAD_SESSION_FILTER = endpoint(
  'squads/:squadId/session/:dayStartTimestamp/filter/:coachSessionFilterId',
);
export const SQUAD_SCHEDULE_SESSIONS = endpoint('coaching/schedule/:squadId/:startTimestamp/:endTimestamp');
export const VALIDATE_SQUAD_SESSION_FILTER = 'squads/filter/validate';
export const SEND_SYNC_REMINDER = 'squads/session/remind/sync';

// Teams
export const TEAMS = 'teams';
export const SELECT_SQUAD = endpoint('teams/:runvikTeamId/squads/:squadId/select');
export const CREATE_SQUAD = endpoint('teams/:runvikTeamId/squads');
export const UPDATE_TEAM = endpoint('teams/:runvikTeamId');
export const UPDATE_SQUAD = endpoint('teams/:runvikTeamId/squads/:squadId');
export const DELETE_SQUAD = endpoint('teams/:runvikTeamId/squads/:squadId');
export const MOVE_PLAYER_SQUAD = endpoint('teams/:runvikTeamId/squads/:squadId/player/:playerId');
export const MOVE_PLAYERS_TO_SQUAD = endpoint('teams/:runvikTeamId/squads/:squadId/players');
export const INVITE_PLAYERS_TO_TEAM = endpoint('teams/:runvikTeamId/invite');
export const TEAM_INVITE_INFO = endpoint('teams/invite/:inviteToken/info');
export const TRACK_SQUAD_INVITE_CHANNEL = endpoint('teams/invite/:inviteToken/channel');
export const TEAM_INVITE = endpoint('teams/invite/:inviteToken');
export const DELETE_TEAM_INVITE = endpoint('teams/:runvikTeamId/invite/:runvikTeamUserId');
export const RESEND_TEAM_INVITE = endpoint('teams/:runvikTeamId/invite/:runvikTeamUserId');
export const REMOVE_PLAYER_FROM_TEAM = endpoint('teams/:runvikTeamId/player/:playerId');
export const DELETE_TEAM = endpoint('teams/:runvikTeamId');
export const GET_TEAM_TRENDS = 'squads/sessions/trends';
export const TEAM_PRIVACY = endpoint('teams/:runvikTeamId/teamprivacy');
export const USER_PRIVACY = 'teams/user/privacy';
export const TEAM_ACCEPT_JOIN_REQUEST = 'teams/joinrequest/accept';
export const TEAM_REJECT_JOIN_REQUEST = 'teams/joinrequest/reject';

// Surveys
export const GET_SURVEY = 'survey';
export const SKIP_SURVEY = 'survey/skip';
export const SUBMIT_SURVEY = 'survey/submit';

// Reviews
export const REVIEW_PERMISSIONS = 'review/permissions';
export const REVIEW = 'review';

// Intro
export const GET_CLUB_BADGES = 'image/badges';

// Notifications
export const NOTIFICATIONS = endpoint('notifications/:pageSize/:lastLoadedNotificationRunvikId');
export const NOTIFICATIONS_WITH_PAGESIZE = endpoint('notifications/:pageSize');
export const SET_NOTIFICATION_CLICKED = endpoint('notifications/:notificationToken/clicked');
export const SET_NOTIFICATIONS_SEEN = 'notifications/seen';

// Info messages
export const GET_INFO_MESSAGES = 'infomessages';

/* The paths from here on are assumptions, which only the maker can confirm. */

// Leaderboards: the player's own place, with as many places above and below it as the path asks for
export const LEADERBOARDS = endpoint('leaderboards/around/:paddingUp/:paddingDown');
export const LEADERBOARD = endpoint('leaderboards/:leaderboardId/around/:paddingUp/:paddingDown');
export const LEADERBOARD_TOP_RANKS = endpoint('leaderboards/:leaderboardId/top');
export const LEADERBOARD_FILTERS = 'leaderboards/filters';
export const LEADERBOARD_PRIVACY = 'leaderboards/privacy';

// Benchmark tests
export const BENCHMARKS = 'benchmarks';
export const NOTABLE_BENCHMARKS = 'benchmarks/notable';

// Used by `ServerApiClient`, except for the last one, which the live session uses
export const COUNTRIES = 'countries';
export const UPLOADED_SESSIONS = endpoint('pods/:uuid/sessions/uploaded');
export const POD_LOGS = 'podlogs';
export const TRAINING_PLANS = 'trainingplans';
export const ACTIVE_TRAINING_PLAN = 'trainingplans/active';
/** The vendor id is the plan's name in the catalogue. */
export const TRAINING_PLAN_SCHEDULE = endpoint('trainingplans/vendor/:trainingPlanVendorId/schedule');
export const TRAINING_PLAN_END = endpoint('trainingplans/:trainingPlanId/end');
export const TRAINING_PLAN_WORKOUT_COMPLETED = endpoint('trainingplans/workouts/:workoutId/completed');
export const USER_INACTIVE = 'user/inactive';
export const OWNED_LIVE_DEVICES = 'livedevices/owned';
