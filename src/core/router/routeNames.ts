import type { SceneNode } from './SceneNode';
import type { SceneRoute, SceneState } from './sceneState';

/** React Navigation allows no scene with the name of a container around it, so containers' names are marked. */
const MARK = '/';

export const routeNameOf = ({ key, children }: SceneNode) => (children ? key + MARK : key);

export const keyOfRouteName = (name: string) => (name.endsWith(MARK) ? name.slice(0, -MARK.length) : name);

const rename = (state: SceneState, nameOf: (route: SceneRoute) => string): SceneState => ({
  ...state,
  routes: state.routes.map((route) =>
    route.state
      ? { ...route, name: nameOf(route), state: rename(route.state, nameOf) }
      : { ...route, name: nameOf(route) },
  ),
});

export const fromNavigators = (state: SceneState) => rename(state, ({ name }) => keyOfRouteName(name));

/** Takes a complete state, in which every container holds something. */
export const toNavigators = (state: SceneState) =>
  rename(state, ({ name, state: inner }) => (inner ? name + MARK : name));
