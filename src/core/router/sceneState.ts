import type { SceneNode } from './SceneNode';

/*
 * What is open in the scene tree. A state has the shape of that tree: each open container is a route with a state of
 * its own, so most functions here call themselves for the containers inside. They take a container of the tree with
 * its state, and return the next state, or null if they can't do what they are asked for. A path lists the keys from
 * the outermost container to a scene or container inside it.
 */

/** An open scene or container. The navigators give a key to a route that has none. */
export interface SceneRoute {
  name: string;
  key?: string;
  params?: object;
  state?: SceneState;
}

/** The open routes of a container. The route at `index` is shown. */
export interface SceneState {
  index?: number;
  routes: readonly SceneRoute[];
}

export type SceneParameters = object | undefined;

const shownIndex = ({ index, routes }: SceneState) => index ?? routes.length - 1;

/** The route that a container shows: a scene, or another container. */
const shownRoute = (state: SceneState) => state.routes[shownIndex(state)];

/** The route of the shown scene, in the innermost container. */
export const shownScene = (state: SceneState): SceneRoute | undefined => {
  const route = shownRoute(state);
  return route?.state ? shownScene(route.state) : route;
};

const replaceAt = (routes: readonly SceneRoute[], index: number, route: SceneRoute) =>
  routes.map((former, place) => (place === index ? route : former));

/** Shows the open route at `index`. A stack closes the routes above it. */
const showAt = (node: SceneNode, { routes }: SceneState, index: number, route: SceneRoute): SceneState => ({
  index,
  routes: node.kind === 'tabs' ? replaceAt(routes, index, route) : [...routes.slice(0, index), route],
});

/** The scenes and containers in a container, without the layers that lie above the whole tree. */
export const scenesOf = ({ children = [] }: SceneNode) => children.filter(({ isLayer }) => !isLayer);

const childOf = (node: SceneNode, key: string) => node.children?.find((child) => child.key === key);

const newRoute = (node: SceneNode): SceneRoute =>
  node.children ? { name: node.key, state: firstState(node) } : { name: node.key };

/** The state of a container that has just opened: tabs open all of their children, a stack only its first. */
const firstState = (node: SceneNode): SceneState => {
  const children = scenesOf(node);
  return { index: 0, routes: (node.kind === 'tabs' ? children : children.slice(0, 1)).map(newRoute) };
};

/** Adds the inner state of containers that were never drawn, which the navigators leave out. */
export const completeState = (tree: SceneNode, state: SceneState | undefined): SceneState => {
  if (!state || state.routes.length === 0) {
    return firstState(tree);
  }
  const routes = state.routes.map(({ name, key, params, state: inner }) => {
    const node = childOf(tree, name);
    return node?.children ? { name, key, params, state: completeState(node, inner) } : { name, key, params };
  });
  return { index: shownIndex(state), routes };
};

/** The names of the shown containers and the shown scene, from the outermost container to the scene. */
export const shownPath = (state: SceneState): string[] => {
  const route = shownRoute(state);
  return route ? [route.name, ...(route.state ? shownPath(route.state) : [])] : [];
};

/** The path to the first scene or container with this key, open or not. */
const pathBelow = (node: SceneNode, key: string): string[] | null => {
  for (const child of scenesOf(node)) {
    const below = child.key === key ? [] : pathBelow(child, key);
    if (below) {
      return [child.key, ...below];
    }
  }
  return null;
};

interface ShownContainer {
  index: number;
  route: SceneRoute;
  container: SceneNode;
  /** The container's own state. */
  inner: SceneState;
}

/** The container that is shown inside another one. Null when a scene is shown there. */
const shownContainer = (node: SceneNode, state: SceneState): ShownContainer | null => {
  const route = shownRoute(state);
  const container = route && childOf(node, route.name);
  return container?.children && route?.state
    ? { index: shownIndex(state), route, container, inner: route.state }
    : null;
};

const changeInner = (routes: readonly SceneRoute[], { index, route }: ShownContainer, inner: SceneState) =>
  replaceAt(routes, index, { ...route, state: inner });

/** The shown scene with the containers around it, the outermost first. */
const shownNodes = (node: SceneNode, state: SceneState): SceneNode[] => {
  const route = shownRoute(state);
  const child = route && childOf(node, route.name);
  return child ? [child, ...(route.state ? shownNodes(child, route.state) : [])] : [];
};

export const isInSuccessScene = (tree: SceneNode, state: SceneState) =>
  shownNodes(tree, state).at(-1)?.kind === 'success';

/** Whether the shown scene, or a container around it, must not be covered by a pop-up. */
export const isInSceneWithoutPopUps = (tree: SceneNode, state: SceneState) =>
  isInSuccessScene(tree, state) || shownNodes(tree, state).some(({ hasNoPopUps }) => hasNoPopUps);

/** The path to a scene or container in the nearest open container that has it. */
const pathNearby = (node: SceneNode, state: SceneState, key: string): string[] | null => {
  const shown = shownContainer(node, state);
  const deeper = shown && pathNearby(shown.container, shown.inner, key);
  if (shown && deeper) {
    return [shown.route.name, ...deeper];
  }
  return childOf(node, key) ? [key] : null;
};

interface OpenOptions {
  params: SceneParameters;
  /** Opens another copy, even if the scene is open already. */
  isNewCopy?: boolean;
}

/**
 * The route to a scene. If a stack opens with one of its later scenes, it holds only that one: "back" closes both.
 */
const routeTo = (node: SceneNode, path: readonly string[], options: OpenOptions): SceneRoute => {
  const [next, ...rest] = path;
  const child = next === undefined ? undefined : childOf(node, next);
  if (!child) {
    return { ...newRoute(node), params: options.params };
  }
  if (node.kind === 'tabs') {
    return { name: node.key, state: openPath(node, firstState(node), path, options) };
  }
  return { name: node.key, state: { index: 0, routes: [routeTo(child, rest, options)] } };
};

/** Opens what a path leads to, or returns to it if it is open already. */
const openPath = (
  node: SceneNode,
  state: SceneState,
  path: readonly string[],
  options: OpenOptions,
): SceneState => {
  const [next = '', ...rest] = path;
  const child = childOf(node, next);
  if (!child) {
    return state;
  }
  const openIndex = state.routes.map(({ name }) => name).lastIndexOf(next);
  const route = state.routes[openIndex];
  if (!route || (options.isNewCopy && !child.children)) {
    const below = state.routes.filter(({ name }) => !childOf(node, name)?.closesWhenLeft);
    return { index: below.length, routes: [...below, routeTo(child, rest, options)] };
  }
  const opened: SceneRoute =
    rest.length > 0 && route.state
      ? { ...route, state: openPath(child, route.state, rest, options) }
      : { ...route, params: options.params ?? route.params };
  return showAt(node, state, openIndex, opened);
};

const pathTo = (tree: SceneNode, state: SceneState, key: string) =>
  pathNearby(tree, state, key) ?? pathBelow(tree, key);

/** Whether a key, looked up from the shown scene, belongs to a layer above the tree. */
export const opensLayer = (tree: SceneNode, state: SceneState, key: string) => {
  const [outermost = '', ...rest] = pathTo(tree, state, key) ?? [];
  return rest.length === 0 && childOf(tree, outermost)?.isLayer === true;
};

/** Extends a path to the first scene of the container that it leads to. */
const pathToScene = (tree: SceneNode, path: readonly string[]): readonly string[] => {
  const node = path.reduce<SceneNode | undefined>((parent, key) => parent && childOf(parent, key), tree);
  const first = node && scenesOf(node)[0];
  return first ? pathToScene(tree, [...path, first.key]) : path;
};

const openByKey = (tree: SceneNode, state: SceneState, key: string, options: OpenOptions) => {
  const path = pathTo(tree, state, key);
  if (!path) {
    return null;
  }
  const scenePath = pathToScene(tree, path);
  // Properties that are given to a container are meant for its first scene, and so is a key that both share.
  // Otherwise, the container opens as the user has left it.
  const isForScene = options.params !== undefined || scenePath.at(-1) === key;
  return openPath(tree, state, isForScene ? scenePath : path, options);
};

/** Shows a scene, or returns to it if it is open below in its stack. Null for an unknown key. */
export const openScene = (tree: SceneNode, state: SceneState, key: string, params?: SceneParameters) =>
  openByKey(tree, state, key, { params });

/** Shows a new copy of a scene, also over itself. */
export const pushScene = (tree: SceneNode, state: SceneState, key: string, params?: SceneParameters) =>
  openByKey(tree, state, key, { params, isNewCopy: true });

/** Closes the shown scene, and its container if no other scene is open there. Null when nothing lies below. */
export const popScene = (tree: SceneNode, state: SceneState): SceneState | null => {
  const shown = shownContainer(tree, state);
  const inner = shown && popScene(shown.container, shown.inner);
  if (shown && inner) {
    return { index: shown.index, routes: changeInner(state.routes, shown, inner) };
  }
  return tree.kind !== 'tabs' && state.routes.length > 1
    ? { index: state.routes.length - 2, routes: state.routes.slice(0, -1) }
    : null;
};

/**
 * Whether a scene is shown or open below the shown one. The scene at the very bottom is never closed, so it counts
 * only while it is shown.
 */
export const isSceneOpen = (tree: SceneNode, state: SceneState, key: string): boolean => {
  const below = popScene(tree, state);
  return (
    shownPath(state).at(-1) === key ||
    (below !== null && popScene(tree, below) !== null && isSceneOpen(tree, below, key))
  );
};

/** Switches to the first tab and what is open there. Null if that tab is shown already, or if no tabs are shown. */
export const showFirstTab = (tree: SceneNode, state: SceneState): SceneState | null => {
  if (tree.kind === 'tabs') {
    return shownIndex(state) > 0 ? { index: 0, routes: state.routes } : null;
  }
  const shown = shownContainer(tree, state);
  const inner = shown && showFirstTab(shown.container, shown.inner);
  return inner && { ...state, routes: changeInner(state.routes, shown, inner) };
};

/**
 * The route after going back to the scene inside it, or to the route itself. Null if the scene is not open there.
 */
const popWithin = (parent: SceneNode, route: SceneRoute, key: string): SceneRoute | null => {
  const node = childOf(parent, route.name);
  const state = node?.children && route.state ? popToScene(node, route.state, key) : null;
  if (state) {
    return { ...route, state };
  }
  return route.name === key ? route : null;
};

/** Goes back to an open scene, wherever it is, and closes the scenes over it. Null if the scene is not open. */
export const popToScene = (tree: SceneNode, state: SceneState, key: string): SceneState | null => {
  const shown = shownIndex(state);
  const nearestFirst = state.routes
    .map((route, index) => ({ route, index }))
    .sort((a, b) => Math.abs(a.index - shown) - Math.abs(b.index - shown));
  for (const { route, index } of nearestFirst) {
    const found = popWithin(tree, route, key);
    if (found) {
      return showAt(tree, state, index, found);
    }
  }
  return null;
};

/** How many times the shown scene can be left before the first one of the first tab is reached. */
export const countStepsBack = (tree: SceneNode, state: SceneState): number => {
  const stepsInside = ({ name, state: inner }: SceneRoute) => {
    const node = childOf(tree, name);
    return node && inner ? countStepsBack(node, inner) : 0;
  };
  if (tree.kind === 'tabs') {
    const [first] = state.routes;
    const shown = shownRoute(state);
    const steps = shown ? stepsInside(shown) : 0;
    // From another tab, one more step leads to the first tab.
    return first && shown !== first ? steps + 1 + stepsInside(first) : steps;
  }
  return state.routes.reduce((steps, route) => steps + stepsInside(route), state.routes.length - 1);
};

/** Replaces the shown scene: by a fresh copy if it is the same one, or by returning to it if it is open below. */
export const replaceScene = (tree: SceneNode, state: SceneState, key: string, params?: SceneParameters) => {
  const isItself = shownPath(state).at(-1) === key;
  const opened = isItself ? pushScene(tree, state, key, params) : openScene(tree, state, key, params);
  return opened && removeReplacedScene(tree, state, opened);
};

const showsTabs = (node: SceneNode, state: SceneState): boolean => {
  const shown = shownContainer(node, state);
  return node.kind === 'tabs' || (shown !== null && showsTabs(shown.container, shown.inner));
};

/** Removes the replaced scene from below the new one. Tabs keep their first scenes. */
const removeReplacedScene = (tree: SceneNode, before: SceneState, after: SceneState): SceneState => {
  const index = shownIndex(before);
  const former = shownContainer(tree, before);
  const shown = shownContainer(tree, after);
  if (former && shown && shown.index === index) {
    // Both scenes are in the same container.
    const inner = removeReplacedScene(shown.container, former.inner, shown.inner);
    return { index, routes: changeInner(after.routes, shown, inner) };
  }
  if (tree.kind !== 'tabs' && shownIndex(after) <= index) {
    // The new scene was open below the replaced one, which has closed on the way back.
    return after;
  }
  const rest = former && popScene(former.container, former.inner);
  if (former && rest) {
    // The replaced scene leaves its container, where other scenes are still open.
    return { ...after, routes: changeInner(after.routes, former, rest) };
  }
  const isFirstOfTab = tree.kind === 'tabs' || (former && showsTabs(former.container, former.inner));
  return isFirstOfTab
    ? after
    : { index: shownIndex(after) - 1, routes: after.routes.filter((_, place) => place !== index) };
};

/** Closes everything and starts anew with one scene or container. */
export const resetToScene = (tree: SceneNode, key: string, params?: SceneParameters) => {
  const path = childOf(tree, key) ? [key] : pathBelow(tree, key);
  return path && openPath(tree, { routes: [] }, pathToScene(tree, path), { params });
};
