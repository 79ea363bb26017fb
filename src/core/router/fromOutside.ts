import type { SceneNode } from './SceneNode';
import { openScene, popToScene, type SceneState, shownScene } from './sceneState';

/** The facts about a user that decide which scenes they may open from outside. */
export interface Viewer {
  isDemo: boolean;
  isSubAccount: boolean;
  isSoccer: boolean;
  isEnglish: boolean;
}

const isForViewer = (scene: SceneNode, { isDemo, isSubAccount, isSoccer, isEnglish }: Viewer) =>
  !(scene.isClosedInDemo && isDemo) &&
  !(scene.preventSubAccount && isSubAccount) &&
  !(scene.preventNonSoccer && !isSoccer) &&
  !(scene.preventNonEnglish && !isEnglish);

/** A container may be opened from outside if its first scene may. */
const isOpenToViewer = ({ children, ...scene }: SceneNode, viewer: Viewer, props: object): boolean =>
  children?.[0]
    ? isOpenToViewer(children[0], viewer, props)
    : scene.isOpenToOutside === true &&
      isForViewer(scene, viewer) &&
      (scene.requiredProp === undefined || props[scene.requiredProp as keyof typeof props] !== undefined);

/** Whether a key that came from outside names a scene or container that may be opened from there. */
export const mayOpenFromOutside = (
  node: SceneNode,
  key: string,
  viewer: Viewer,
  props: object = {},
): boolean =>
  (node.children ?? []).some(
    (child) =>
      (child.key === key && isOpenToViewer(child, viewer, props)) ||
      mayOpenFromOutside(child, key, viewer, props),
  );

/** Whether opening a scene would show what is shown already. */
export const isAlreadyShown = (tree: SceneNode, state: SceneState, key: string, props: object) => {
  const shown = shownScene(state);
  const next = openScene(tree, state, key, props);
  // A route that has just been made has no key yet.
  const staysOnRoute = shown?.key !== undefined && next !== null && shownScene(next)?.key === shown.key;
  const shownProps: object = shown?.params ?? {};
  return (
    staysOnRoute &&
    Object.entries(props).every(([name, value]) => shownProps[name as keyof typeof shownProps] === value)
  );
};

const routeKeys = ({ routes }: SceneState): string[] =>
  routes.flatMap(({ key, state }) => (state ? routeKeys(state) : (key ?? [])));

/**
 * The keys of the routes that close when a scene is opened from outside. If `isOverHome` is true, the screens over the
 * home screen close first.
 */
export const routesClosedBy = (tree: SceneNode, state: SceneState, isOverHome: boolean, key: string) => {
  const start = (isOverHome && popToScene(tree, state, 'homeScreen')) || state;
  // A scene that opens from outside always gets properties, if only an empty record.
  const next = openScene(tree, start, key, {}) ?? state;
  const kept = new Set(routeKeys(next));
  return routeKeys(state).filter((route) => !kept.has(route));
};
