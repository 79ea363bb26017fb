import { sceneTree } from '@/app/sceneTree';
import {
  completeState,
  countStepsBack,
  isSceneOpen,
  openScene,
  opensLayer,
  popScene,
  popToScene,
  pushScene,
  replaceScene,
  resetToScene,
  type SceneState,
  showFirstTab,
  shownPath,
} from './sceneState';

const start = (key: string) => resetToScene(sceneTree, key) as SceneState;

/** Opens one scene after another and returns the last state. */
const go = (from: string, ...keys: string[]) =>
  keys.reduce((state, key) => openScene(sceneTree, state, key) as SceneState, start(from));

const where = (state: SceneState | null) => state && shownPath(state).slice(-2).join(' > ');

it.each([
  ['a tab, by its stack', ['nav_tabs', 'profile'], 'profile > profileScreen'],
  ['a scene of another tab', ['nav_tabs', 'teamInviteScreen'], 'profile > teamInviteScreen'],
  ['a container over the tabs', ['nav_tabs', 'settings'], 'settings > settingsScreen'],
  ['a container by a later scene', ['nav_tabs', 'deleteAccountScreen'], 'settings > deleteAccountScreen'],
  [
    'a shared key in the open stack',
    ['nav_tabs', 'settings', 'sportSelectionScreen'],
    'settings > sportSelectionScreen',
  ],
  ['the same key from the home tab', ['nav_tabs', 'sportSelectionScreen'], 'home > sportSelectionScreen'],
  ['legal pages while signing in', ['authorization', 'settingTsAndCs'], 'auth > settingTsAndCs'],
  [
    'a scene that lies below',
    ['authorization', 'loginScreen', 'passwordScreen', 'loginScreen'],
    'auth > loginScreen',
  ],
  [
    'a tab as it was left',
    ['nav_tabs', 'profileBuildEditScreen', 'homeScreen', 'profile'],
    'profile > profileBuildEditScreen',
  ],
  [
    'the first scene of a tab in which something was left open',
    ['nav_tabs', 'kinetagKinetagOptionScreen', 'homeScreen', 'tracker'],
    'tracker > tracker',
  ],
  [
    'a tab from a container over the tabs',
    ['nav_tabs', 'settings', 'sessionCards'],
    'sessions > sessionCards',
  ],
])('opens %s', (_what, [from = '', ...keys], place) => {
  expect(where(go(from, ...keys))).toBe(place);
});

it('returns to a scene of a covered tab and closes what lay over it', () => {
  const state = popToScene(
    sceneTree,
    go('nav_tabs', 'kinetagInfoScreen', 'tracker', 'settings'),
    'homeScreen',
  );
  expect(where(state)).toBe('home > homeScreen');
  expect(state && popScene(sceneTree, state)).toBeNull();
  expect(popToScene(sceneTree, start('authorization'), 'homeScreen')).toBeNull();
});

it('keeps the routes of scenes that stay open, with their properties', () => {
  const first = { name: 'introScreen', key: 'intro-1' };
  const opened: SceneState = {
    routes: [
      {
        name: 'authorization',
        key: 'a',
        state: { routes: [{ name: 'auth', key: 'b', state: { routes: [first] } }] },
      },
    ],
  };
  const state = openScene(sceneTree, completeState(sceneTree, opened), 'loginScreen', { email: 'a@b.ie' });
  const auth = state?.routes[0]?.state?.routes[0];
  expect(auth?.key).toBe('b');
  expect(auth?.state?.routes).toMatchObject([first, { name: 'loginScreen', params: { email: 'a@b.ie' } }]);
});

it("gives a container's properties to its first scene", () => {
  const state = openScene(sceneTree, start('nav_tabs'), 'scheduler', { openedFromScreen: 'HomeScreen' });
  const scheduler = state?.routes[0]?.state?.routes[1];
  expect(scheduler?.state?.routes).toMatchObject([{ params: { openedFromScreen: 'HomeScreen' } }]);
});

/** The scenes that "back" shows one after the other, the shown one first. */
const waysBack = (start: SceneState | null) => {
  const places: (string | null)[] = [];
  for (let state = start; state; state = popScene(sceneTree, state)) {
    places.push(shownPath(state).at(-1) ?? null);
  }
  return places;
};

it.each([
  [
    'another scene of the stack',
    ['authorization', 'loginScreen'],
    'passwordScreen',
    'passwordScreen introScreen',
  ],
  ['the first scene of a stack', ['authorization'], 'loginScreen', 'loginScreen'],
  [
    'a container, from a tab',
    ['nav_tabs', 'profile', 'profileEditScreen'],
    'settings',
    'settingsScreen profileScreen',
  ],
  ["a container, from a tab's first scene", ['nav_tabs'], 'settings', 'settingsScreen homeScreen'],
  [
    'a container, from another container',
    ['nav_tabs', 'settings'],
    'scheduler',
    'schedulerScreen homeScreen',
  ],
  [
    'a scene that lies below',
    ['nav_tabs', 'profile', 'createTeamScreen', 'createTeamSuccessScreen'],
    'profileScreen',
    'profileScreen',
  ],
  ['another tab', ['nav_tabs', 'kinetagInfoScreen'], 'profileScreen', 'profileScreen'],
])('replaces only the shown scene by %s', (_what, [from = '', ...keys], key, places) => {
  expect(waysBack(replaceScene(sceneTree, go(from, ...keys), key)).join(' ')).toBe(places);
});

it('opens a fresh copy in place of the same scene, or over it', () => {
  const shown = { name: 'contentHubArticle', key: 'first', params: { id: 1 } };
  const state = completeState(sceneTree, {
    routes: [
      { name: 'nav_tabs', state: { routes: [{ name: 'benchmarkDetails', state: { routes: [shown] } }] } },
    ],
  });
  const articlesOf = (next: SceneState | null) => next?.routes[0]?.state?.routes[0]?.state?.routes;
  const second = { name: 'contentHubArticle', params: { id: 2 } };
  expect(articlesOf(replaceScene(sceneTree, state, 'contentHubArticle', { id: 2 }))).toEqual([second]);
  const related = pushScene(sceneTree, state, 'contentHubArticle', { id: 2 }) as SceneState;
  expect(articlesOf(related)).toEqual([shown, second]);
  expect(countStepsBack(sceneTree, related)).toBe(1);
  // If the scene is opened once more, the nearest copy gets the new properties.
  expect(articlesOf(openScene(sceneTree, related, 'contentHubArticle', { id: 3 }))).toHaveLength(2);
});

it('goes back by one scene at a time, then out of the container, and ends at a first scene', () => {
  const state = go('nav_tabs', 'profileEditScreen', 'kinetagInfoScreen', 'settings', 'changePassword');
  expect(waysBack(state)).toEqual(['changePassword', 'settingsScreen', 'kinetagInfoScreen', 'homeScreen']);
  expect(countStepsBack(sceneTree, state)).toBe(waysBack(state).length - 1);
});

it.each([
  ['a scene', ['settings', 'changePassword'], 'settingsScreen', true],
  ['a scene of a tab', ['sessionsListScreen', 'settings'], 'sessionsListScreen', true],
  ['a scene that was closed', ['settings', 'homeScreen'], 'settingsScreen', false],
  ['a tab', ['contentHub'], 'contentHubScreen', true],
  ['a tab with something over it', ['contentHub', 'settings'], 'contentHubScreen', false],
])('knows whether the user is still in %s', (_what, keys, key, isThere) => {
  expect(isSceneOpen(sceneTree, go('nav_tabs', ...keys), key)).toBe(isThere);
});

it('goes from another tab to the first one, and to the scene that was left open there', () => {
  const state = go('nav_tabs', 'sessionsListScreen', 'profile', 'profileEditScreen');
  const tab = popScene(sceneTree, state) as SceneState;
  const home = showFirstTab(sceneTree, tab);
  expect([...waysBack(state), ...waysBack(home)]).toEqual([
    'profileEditScreen',
    'profileScreen',
    'sessionsListScreen',
    'homeScreen',
  ]);
  expect(countStepsBack(sceneTree, state)).toBe(3);
  expect(home && showFirstTab(sceneTree, home)).toBeNull();
  expect(showFirstTab(sceneTree, start('authorization'))).toBeNull();
});

it('completes containers that were never drawn, so that each tab has its first scene', () => {
  const state = completeState(sceneTree, { routes: [{ name: 'nav_tabs', key: 'n' }] });
  expect(where(openScene(sceneTree, state, 'contentHubArticle'))).toBe('contentHub > contentHubArticle');
});

it('opens the pod options as a layer only where no open container has them', () => {
  expect(opensLayer(sceneTree, go('nav_tabs', 'syncedSessions'), 'kinetagOptionScreen')).toBe(true);
  expect(opensLayer(sceneTree, go('nav_tabs', 'settings'), 'kinetagOptionScreen')).toBe(false);
  expect(opensLayer(sceneTree, start('landing'), 'loadingLightbox')).toBe(true);
});
