import type { SceneNode } from './SceneNode';
import type { SceneRoute, SceneState } from './sceneState';

/** In React Navigation, a scene can't have the name of a container around it, so containers' names are marked. */
const CONTAINER_MARK = '/';

export const routeNameOf = ({ key, children }: SceneNode) => (children ? key + CONTAINER_MARK : key);

export const keyOfRouteName = (name: string) =>
  name.endsWith(CONTAINER_MARK) ? name.slice(0, -CONTAINER_MARK.length) : name;

const rename = (state: SceneState, nameOf: (route: SceneRoute) => string): SceneState => ({
  ...state,
  routes: state.routes.map((route) =>
    route.state
      ? { ...route, name: nameOf(route), state: rename(route.state, nameOf) }
      : { ...route, name: nameOf(route) },
  ),
});

export const fromNavigators = (state: SceneState) => rename(state, ({ name }) => keyOfRouteName(name));

/** Converts a state for React Navigation. It must be complete: every container holds at least one scene. */
export const toNavigators = (state: SceneState) =>
  rename(state, ({ name, state: inner }) => (inner ? name + CONTAINER_MARK : name));

const reuseUnchangedRoute = (route: SceneRoute, drawn: SceneRoute | undefined): SceneRoute => {
  if (drawn?.name !== route.name || drawn.params !== route.params) {
    return route;
  }
  if (!route.state || !drawn.state) {
    const areBothScenes = !route.state && !drawn.state;
    return areBothScenes ? drawn : route;
  }
  const state = reuseUnchangedRoutes(route.state, drawn.state);
  return state === drawn.state ? drawn : { ...route, state };
};

/** Keeps the old objects for parts of the state that have not changed, so that React doesn't render them again. */
export const reuseUnchangedRoutes = (next: SceneState, drawn: SceneState): SceneState => {
  const drawnRoute = ({ key }: SceneRoute) => drawn.routes.find((route) => route.key === key);
  const routes = next.routes.map((route) => reuseUnchangedRoute(route, drawnRoute(route)));
  const isSame =
    next.index === drawn.index &&
    routes.length === drawn.routes.length &&
    routes.every((route, place) => route === drawn.routes[place]);
  return isSame ? drawn : { ...next, routes };
};
