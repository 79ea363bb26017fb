import type { SceneKey } from '@/app/sceneTree';
import type { Destination } from '@/core/router/Destination';

export const CALENDAR_DEEPLINK = 'sessionCards';
export const TRACKER_DEEPLINK = 'tracker';
export const SETTING_SCREEN_DEEPLINK = 'settings';
export const EDIT_PROFILE_DEEPLINK = 'profileEditScreen';
export const SETUP_SCHEDULE_DEEPLINK = 'scheduler';
export const TRAINING_PLAN_DEEPLINK = 'trainingPlanDeepLink';
export const BENCHMARK_TEST_DEEPLINK = 'benchmarkDeepLinkScreen';
export const LEADERBOARDS_DEEPLINK = 'leaderboardsDeepLink';

/** Where a link leads. The scene also gets the link's named segments as properties. */
export interface DeepLinkRoute extends Omit<Destination, 'onSuccess'> {
  /** `{name}` stands for a segment, `{name?}` for one that may be missing. */
  pattern: string;
  scene: SceneKey;
}

export const deepLinkRoutes: readonly DeepLinkRoute[] = [
  { pattern: 'home', scene: 'homeScreen' },
  { pattern: 'profile', scene: 'profile' },
  { pattern: 'editprofile', scene: EDIT_PROFILE_DEEPLINK },
  { pattern: 'calendar', scene: CALENDAR_DEEPLINK },
  { pattern: 'tracker', scene: TRACKER_DEEPLINK },
  { pattern: 'settings', scene: SETTING_SCREEN_DEEPLINK },
  { pattern: 'trainingplan', scene: TRAINING_PLAN_DEEPLINK },
  { pattern: 'benchmark', scene: BENCHMARK_TEST_DEEPLINK },
  { pattern: 'leaderboard', scene: LEADERBOARDS_DEEPLINK },
  { pattern: 'clubhouse', scene: 'contentHub' },
  { pattern: 'setupschedule', scene: SETUP_SCHEDULE_DEEPLINK, props: { openedFromScreen: 'HomeScreen' } },
  { pattern: 'teaminvite/{inviteToken}', scene: 'teamInviteScreen', isForOwnAccount: true },
  { pattern: 'clubhouse/article/{encodedUrlId}', scene: 'contentHubArticle' },
  // In spite of its name, this scene signs the user in. It shows an error only if that fails.
  { pattern: 'sso/{ssoKey}/{regionApiUrl?}', scene: 'magicSigninErrorScreen', openMode: 'signIn' },
];

export interface MatchedLink {
  route: DeepLinkRoute;
  /** The link's named segments, decoded. */
  segments: Readonly<Record<string, string>>;
  /** The last segment, not decoded. */
  rawSegment: string;
}

const SCHEME = 'runvik://';

/**
 * Whether the link should open a scene. Sign-in services return to the app by other links, and "runvik://" alone
 * only opens the app.
 */
export const isOwnLink = (link: string) => link.startsWith(SCHEME) && link !== SCHEME;

const decode = (segment: string) => {
  try {
    return decodeURIComponent(segment);
  } catch {
    return null;
  }
};

const isValidSegment = (segment: string) => segment !== '' && segment !== '.' && segment !== '..';

const matchRoute = (route: DeepLinkRoute, path: readonly string[]): MatchedLink | null => {
  const pattern = route.pattern.split('/');
  const required = pattern.filter((part) => !part.endsWith('?}')).length;
  if (path.length > pattern.length || path.length < required) {
    return null;
  }
  const segments: Record<string, string> = {};
  for (const [index, part] of pattern.entries()) {
    const name = /^\{(\w+)\??\}$/.exec(part)?.[1];
    const segment = path[index] ?? '';
    const value = decode(segment);
    if (value === null || (name === undefined && part !== segment)) {
      return null;
    }
    if (name !== undefined) {
      segments[name] = value;
    }
  }
  return { route, segments, rawSegment: path.at(-1) ?? '' };
};

/** The route of a link, or null for one that is foreign, unknown or malformed. */
export const matchLink = (link: string): MatchedLink | null => {
  if (!link.startsWith(SCHEME)) {
    return null;
  }
  const [address = ''] = link.slice(SCHEME.length).split(/[?#]/, 1);
  const path = address.replace(/\/$/, '').split('/');
  if (!path.every(isValidSegment)) {
    return null;
  }
  for (const route of deepLinkRoutes) {
    const match = matchRoute(route, path);
    if (match) {
      return match;
    }
  }
  return null;
};
