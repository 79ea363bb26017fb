import type { KeysOf, SceneNode } from '@/core/router/SceneNode';

const scene = <const Key extends string>(key: Key) => ({ key });

/** A scene of a tab that covers the tab bar. */
const fullScreenScene = <const Key extends string>(key: Key) => ({ key, hidesTabBar: true as const });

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

/** A scene that confirms a completed action. It closes by its own button or by itself. */
const successScene = <const Key extends string>(key: Key) => ({
  ...fullScreenScene(key),
  kind: 'success' as const,
  hasNoSwipeBack: true as const,
});

/** A scene or container that the user should finish before a pop-up opens. */
const withoutPopUps = <const Node extends SceneNode>(node: Node) => ({ ...node, hasNoPopUps: true as const });

/**
 * A scene that links, pushes and news may open too. It needs no properties except those from its link, has a way
 * back, and never confirms an action that has not happened.
 */
const fromOutside = <const Node extends SceneNode>(node: Node) => ({
  ...node,
  isOpenToOutside: true as const,
});

/** Like `fromOutside`, for scenes that change the user's profile, schedule or account: the demo has none. */
const fromOutsideForOwner = <const Node extends SceneNode>(node: Node) => ({
  ...fromOutside(node),
  isClosedInDemo: true as const,
});

/** A scene that links, pushes and news don't open for managed players. */
const notForSubAccounts = <const Node extends SceneNode>(node: Node) => ({
  ...node,
  preventSubAccount: true as const,
});

/** A scene of the Academy, whose articles are only about soccer and only in English. */
const academy = <const Node extends SceneNode>(node: Node) => ({
  ...fromOutside(node),
  preventNonSoccer: true as const,
  preventNonEnglish: true as const,
});

const authorization = stack(
  'authorization',
  stack(
    'auth',
    scene('introScreen'),
    scene('registrationCheckEmailScreen'),
    withoutPopUps(scene('magicSigninErrorScreen')),
    scene('loginScreen'),
    scene('passwordScreen'),
    scene('registrationInitialScreen'),
    successScene('registrationSuccessScreen'),
    scene('registerCreateTeamScreen'),
    successScene('registerCreateTeamSuccessScreen'),
    successScene('registrationTeamSetupCompleteScreen'),
    scene('settingTsAndCs'),
    scene('settingsEula'),
    scene('settingsPrivacyPolicy'),
    scene('forgotPasswordScreen'),
    scene('requestPasswordResetScreen'),
    successScene('changePasswordConfirmation'),
    successScene('changeEmailConfirmation'),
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
  fromOutside(scene('homeScreen')),
  successScene('changeSportSuccessScreen'),
  fullScreenScene('teamTrendSquadSelectScreen'),
  fromOutside(fullScreenScene('homeMetricsTrendScreen')),
  notForSubAccounts(fromOutsideForOwner(fullScreenScene('sportSelectionScreen'))),
  fromOutside(fullScreenScene('sessionsListScreen')),
  fromOutside(fullScreenScene('kinetagInfoScreen')),
  fromOutside(scene('kinetagOptionScreen')),
  notForSubAccounts(fromOutside(fullScreenScene('benchmarkListScreen'))),
  fullScreenScene('trainingPlanScheduleScreen'),
  notForSubAccounts(fromOutside(fullScreenScene('leaderboardsDeepLink'))),
  notForSubAccounts(fromOutside(fullScreenScene('benchmarkDeepLinkScreen'))),
);

const sessions = stack(
  'sessions',
  fromOutside(scene('sessionCards')),
  fullScreenScene('sessionsRecoveryExercises'),
  withoutPopUps(fullScreenScene('squadSessionSetupScreen')),
  withoutPopUps(fromOutsideForOwner(fullScreenScene('squadScheduler'))),
  withoutPopUps(fullScreenScene('plannedSessionSetup')),
  fullScreenScene('calendarContentHubArticle'),
  withoutPopUps(
    withoutSwipeBack(
      stack(
        'trainingPlans',
        fullScreenScene('wearPodScreen'),
        fullScreenScene('trainingPlanVideoScreen'),
        fullScreenScene('trainingPlanExerciseCompletedScreen'),
      ),
    ),
  ),
);

const profile = stack(
  'profile',
  fromOutside(scene('profileScreen')),
  fromOutside(fullScreenScene('profileTrendScreen')),
  fromOutsideForOwner(fullScreenScene('profileEditScreen')),
  fromOutsideForOwner(scene('profileBuildEditScreen')),
  successScene('profileEditSuccessScreen'),
  fullScreenScene('playerProfileScreen'),
  fullScreenScene('createSquadScreen'),
  successScene('createSquadSuccessScreen'),
  fullScreenScene('squadPlayerSelectionScreen'),
  fullScreenScene('editSquadScreen'),
  fromOutside(fullScreenScene('profileSquadSelectScreen')),
  fullScreenScene('deleteSquadConfirmScreen'),
  successScene('invitePlayersToSquadSuccessScreen'),
  fromOutsideForOwner(fullScreenScene('createTeamScreen')),
  successScene('createTeamSuccessScreen'),
  fullScreenScene('editTeamScreen'),
  fullScreenScene('deleteTeamConfirmScreen'),
  fullScreenScene('movePlayerToSquadScreen'),
  fullScreenScene('removePlayerFromTeamScreen'),
  fromOutside(fullScreenScene('teamInviteScreen')),
  successScene('joinTeamSuccessScreen'),
  fullScreenScene('leaveTeamConfirmScreen'),
  fromOutside(fullScreenScene('teamSelectScreen')),
  successScene('teamSetupCompleteScreen'),
  fromOutside(fullScreenScene('teamPrivacyScreen')),
  fullScreenScene('selectSportScreen'),
  successScene('profileChangeSportSuccessScreen'),
);

const navTabs = stack(
  'nav_tabs',
  tabs(
    'tabs',
    home,
    sessions,
    profile,
    stack(
      'tracker',
      fromOutside(scene('tracker')),
      fullScreenScene('kinetagInfoScreen'),
      scene('kinetagKinetagOptionScreen'),
    ),
    stack('contentHub', academy(scene('contentHubScreen')), academy(fullScreenScene('contentHubArticle'))),
  ),
  stack(
    'settings',
    fromOutside(scene('settingsScreen')),
    scene('settingsDebugScreen'),
    fromOutside(scene('settingProductSupport')),
    fromOutside(scene('settingsCustomerSupportInfo')),
    fromOutsideForOwner(scene('changePassword')),
    fromOutsideForOwner(scene('changeEmail')),
    successScene('changePasswordConfirmation'),
    successScene('changeEmailConfirmation'),
    fromOutside(scene('settingTsAndCs')),
    fromOutside(scene('settingsPrivacyPolicy')),
    fromOutside(scene('feedback')),
    fromOutside(scene('customerSupport')),
    scene('kinetagOptionScreen'),
    successScene('changeSportSuccessScreen'),
    scene('sportSelectionScreen'),
    scene('deleteAccountScreen'),
    fromOutside(scene('dataAndPrivacyScreen')),
  ),
  stack('squadSessionDetails', scene('squadSessionDetailsMetrics'), scene('unsyncedPlayers')),
  stack('appNotifications', fromOutside(scene('appNotifications'))),
  withoutPopUps(
    withoutSwipeBack(
      stack(
        'sessionSetup',
        scene('sessionSetupType'),
        scene('sessionSetupMeta'),
        scene('sessionSetupFirstHalf'),
        scene('sessionSetupTrainingTimes'),
        successScene('sessionSetupConfirm'),
        scene('sessionSetupPitchPositioner'),
        scene('sessionSetupNextSession'),
      ),
    ),
  ),
  stack('syncedSessions', fromOutside(scene('syncedSessionsScreen'))),
  withoutPopUps(withoutSwipeBack(stack('scheduler', fromOutsideForOwner(scene('schedulerScreen'))))),
  stack(
    'sessionDetails',
    { ...fromOutside(scene('sessionDetailsMetrics')), requiredProp: 'sessionId' as const },
    scene('pitchCardExpanded'),
    fromOutside(scene('profileMetricsTrendScreen')),
  ),
  stack(
    'leaderboards',
    notForSubAccounts(fromOutside(scene('leaderboardsScreen'))),
    notForSubAccounts(fromOutside(scene('leaderboardsFilterScreen'))),
  ),
  stack('benchmarkDetails', scene('benchmarkDetailsScreen'), scene('contentHubArticle')),
  withoutPopUps(
    stack(
      'trainingPlanOnboarding',
      scene('trainingPlanListScreen'),
      scene('trainingPlanScheduleScreen'),
      scene('trainingPlanOverviewScreen'),
    ),
  ),
  stack('trainingPlanOverview', scene('trainingPlanOverviewScreen'), scene('trainingPlanScheduleScreen')),
  stack('trainingPlanDeepLink', notForSubAccounts(fromOutside(scene('trainingPlanDeepLinkScreen')))),
);

/** Every scene of the app, in its container. A stack opens with its first scene. */
export const sceneTree = stack(
  'root',
  { ...withoutPopUps(stack('landing', scene('landingScreen'))), closesWhenLeft: true },
  authorization,
  coachFlow,
  navTabs,
  layer('loadingLightbox'),
  layer('kinetagOptionScreen'),
);

export type SceneKey = Exclude<KeysOf<typeof sceneTree>, 'root'>;
