import type { KeysOf, SceneNode } from '@/core/router/SceneNode';

const scene = <const Key extends string>(key: Key) => ({ key });

/** A scene of a tab that covers the tab bar. */
const deepScene = <const Key extends string>(key: Key) => ({ key, hidesTabBar: true as const });

const stack = <const Key extends string, const Children extends readonly SceneNode[]>(
  key: Key,
  ...children: Children
) => ({ key, kind: 'stack' as const, children });

const tabs = <const Key extends string, const Children extends readonly SceneNode[]>(
  key: Key,
  ...children: Children
) => ({ key, kind: 'tabs' as const, children });

const layer = <const Key extends string>(key: Key) => ({ key, isLayer: true as const });

const withoutSwipeBack = <const Node extends SceneNode>(node: Node) => ({
  ...node,
  hasNoSwipeBack: true as const,
});

/** Not for a push or a piece of news. */
const closedToOutside = <const Node extends SceneNode>(node: Node) => ({
  ...node,
  isClosedToOutside: true as const,
});

const authorization = stack(
  'authorization',
  stack(
    'auth',
    scene('introScreen'),
    scene('registrationCheckEmailScreen'),
    scene('magicSigninErrorScreen'),
    scene('loginScreen'),
    scene('passwordScreen'),
    scene('registrationInitialScreen'),
    scene('registrationSuccessScreen'),
    scene('registerCreateTeamScreen'),
    scene('registerCreateTeamSuccessScreen'),
    scene('registrationTeamSetupCompleteScreen'),
    scene('settingTsAndCs'),
    scene('settingsEula'),
    scene('settingsPrivacyPolicy'),
    scene('forgotPasswordScreen'),
    scene('requestPasswordResetScreen'),
    scene('changePasswordConfirmation'),
    scene('changeEmailConfirmation'),
    scene('userTypeSelectionScreen'),
  ),
  stack('runvikOptionsScreen', scene('kinetagOptionScreen')),
);

const coachFlow = stack(
  'coach_flow',
  tabs(
    'coach_tabs',
    stack('live_session', scene('start_live_session')),
    stack('live_data', scene('liv_data_screen')),
    stack('live_devices', scene('live_devices_screen')),
    stack('live_settings', scene('live_settings_screen')),
  ),
);

const home = stack(
  'home',
  scene('homeScreen'),
  withoutSwipeBack(deepScene('changeSportSuccessScreen')),
  deepScene('teamTrendSquadSelectScreen'),
  deepScene('homeMetricsTrendScreen'),
  deepScene('sportSelectionScreen'),
  deepScene('sessionsListScreen'),
  deepScene('kinetagInfoScreen'),
  scene('kinetagOptionScreen'),
  deepScene('benchmarkListScreen'),
  deepScene('trainingPlanScheduleScreen'),
  deepScene('leaderboardsDeepLink'),
  deepScene('benchmarkDeepLinkScreen'),
);

const sessions = stack(
  'sessions',
  scene('sessionCards'),
  deepScene('sessionsRecoveryExercises'),
  deepScene('squadSessionSetupScreen'),
  deepScene('squadScheduler'),
  deepScene('plannedSessionSetup'),
  deepScene('calendarContentHubArticle'),
  withoutSwipeBack(
    stack(
      'trainingPlans',
      deepScene('wearPodScreen'),
      deepScene('trainingPlanVideoScreen'),
      deepScene('trainingPlanExerciseCompletedScreen'),
    ),
  ),
);

const profile = stack(
  'profile',
  scene('profileScreen'),
  deepScene('profileTrendScreen'),
  deepScene('profileEditScreen'),
  scene('profileBuildEditScreen'),
  withoutSwipeBack(deepScene('profileEditSuccessScreen')),
  deepScene('playerProfileScreen'),
  deepScene('createSquadScreen'),
  deepScene('createSquadSuccessScreen'),
  deepScene('squadPlayerSelectionScreen'),
  deepScene('editSquadScreen'),
  deepScene('profileSquadSelectScreen'),
  deepScene('deleteSquadConfirmScreen'),
  deepScene('invitePlayersToSquadSuccessScreen'),
  deepScene('createTeamScreen'),
  deepScene('createTeamSuccessScreen'),
  deepScene('editTeamScreen'),
  deepScene('deleteTeamConfirmScreen'),
  deepScene('movePlayerToSquadScreen'),
  deepScene('removePlayerFromTeamScreen'),
  deepScene('teamInviteScreen'),
  deepScene('joinTeamSuccessScreen'),
  deepScene('leaveTeamConfirmScreen'),
  deepScene('teamSelectScreen'),
  deepScene('teamSetupCompleteScreen'),
  deepScene('teamPrivacyScreen'),
  deepScene('selectSportScreen'),
  withoutSwipeBack(deepScene('profileChangeSportSuccessScreen')),
);

const navTabs = stack(
  'nav_tabs',
  tabs(
    'tabs',
    home,
    sessions,
    profile,
    stack('tracker', scene('tracker'), deepScene('kinetagInfoScreen'), scene('kinetagKinetagOptionScreen')),
    stack('contentHub', scene('contentHubScreen'), deepScene('contentHubArticle')),
  ),
  stack(
    'settings',
    scene('settingsScreen'),
    closedToOutside(scene('settingsDebugScreen')),
    scene('settingProductSupport'),
    scene('settingsCustomerSupportInfo'),
    scene('changePassword'),
    scene('changeEmail'),
    scene('changePasswordConfirmation'),
    scene('changeEmailConfirmation'),
    scene('settingTsAndCs'),
    scene('settingsPrivacyPolicy'),
    scene('feedback'),
    scene('customerSupport'),
    scene('kinetagOptionScreen'),
    withoutSwipeBack(scene('changeSportSuccessScreen')),
    scene('sportSelectionScreen'),
    closedToOutside(scene('deleteAccountScreen')),
    scene('dataAndPrivacyScreen'),
  ),
  stack('squadSessionDetails', scene('squadSessionDetailsMetrics'), scene('unsyncedPlayers')),
  stack('appNotifications', scene('appNotifications')),
  withoutSwipeBack(
    stack(
      'sessionSetup',
      scene('sessionSetupType'),
      scene('sessionSetupMeta'),
      scene('sessionSetupFirstHalf'),
      scene('sessionSetupTrainingTimes'),
      scene('sessionSetupConfirm'),
      scene('sessionSetupPitchPositioner'),
      scene('sessionSetupNextSession'),
    ),
  ),
  stack('syncedSessions', scene('syncedSessionsScreen')),
  stack('scheduler', scene('schedulerScreen')),
  stack(
    'sessionDetails',
    scene('sessionDetailsMetrics'),
    scene('pitchCardExpanded'),
    scene('profileMetricsTrendScreen'),
  ),
  stack('leaderboards', scene('leaderboardsScreen'), scene('leaderboardsFilterScreen')),
  stack('benchmarkDetails', scene('benchmarkDetailsScreen'), scene('contentHubArticle')),
  stack(
    'trainingPlanOnboarding',
    scene('trainingPlanListScreen'),
    scene('trainingPlanScheduleScreen'),
    scene('trainingPlanOverviewScreen'),
  ),
  stack('trainingPlanOverview', scene('trainingPlanOverviewScreen'), scene('trainingPlanScheduleScreen')),
  stack('trainingPlanDeepLink', scene('trainingPlanDeepLinkScreen')),
);

/** Every scene of the app and where it lies. The first scene of a stack opens with it. */
export const sceneTree = stack(
  'root',
  closedToOutside(stack('landing', scene('landingScreen'))),
  closedToOutside(authorization),
  closedToOutside(coachFlow),
  navTabs,
  closedToOutside(layer('loadingLightbox')),
  layer('kinetagOptionScreen'),
);

export type SceneKey = Exclude<KeysOf<typeof sceneTree>, 'root'>;
