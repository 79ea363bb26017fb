import { createNavigationContainerRef } from '@react-navigation/native';
import type { SceneKey } from '@/app/sceneTree';
import { blockDoubleTap } from '@/platform/controls/strayTaps';
import type { SceneSteps } from '@/platform/device/backButton';
import { Listeners } from '@/platform/device/Listeners';
import { isAlreadyShown, mayOpenFromOutside, routesClosedBy, type Viewer } from './fromOutside';
import { fromNavigators, reuseUnchangedRoutes, toNavigators } from './routeNames';
import type { SceneNode } from './SceneNode';
import type { SceneProps } from './SceneProps';
import {
  completeState,
  countStepsBack,
  isInSceneWithoutPopUps,
  isInSuccessScene,
  isSceneOpen,
  openScene,
  opensLayer,
  popScene,
  popToScene,
  pushScene,
  replaceScene,
  resetToScene,
  type SceneParameters,
  type SceneState,
  showFirstTab,
  shownPath,
  shownScene,
} from './sceneState';
import { hasUnsavedChanges } from './unsaved';

type PropsOf<Key extends SceneKey> = Key extends keyof SceneProps ? SceneProps[Key] : undefined;
type Properties<Key extends SceneKey> = undefined extends PropsOf<Key> ? [PropsOf<Key>?] : [PropsOf<Key>];

/** A scene that can be opened without properties. */
export type SceneWithoutProps = { [Key in SceneKey]: undefined extends PropsOf<Key> ? Key : never }[SceneKey];

/** The container in which React Navigation draws the tree. */
export const navigationRef = createNavigationContainerRef();

interface OpenLayer {
  key: SceneKey;
  props: SceneParameters;
}

let tree: SceneNode = { key: 'root' };
let openLayers: readonly OpenLayer[] = [];
const layerChanges = new Listeners();

const setLayers = (layers: readonly OpenLayer[]) => {
  blockDoubleTap();
  openLayers = layers;
  layerChanges.notify();
};

/** Layers above the tree, the topmost last. */
export const sceneLayers = { get: () => openLayers, listen: layerChanges.listen };

/** The state that was set last, until it is drawn. The navigators only return the state that is already drawn. */
let pendingState: SceneState | null = null;
navigationRef.addListener('state', () => {
  pendingState = null;
});

/** The state that is on the screen. Before the container has mounted, it is the state in which the tree opens. */
const drawnState = () => {
  const drawn = navigationRef.isReady()
    ? (navigationRef.getRootState() as SceneState | undefined)
    : undefined;
  return completeState(tree, drawn && fromNavigators(drawn));
};

const state = () => pendingState ?? drawnState();

const show = (next: SceneState | null) => {
  if (next && navigationRef.isReady()) {
    blockDoubleTap();
    pendingState = next;
    const moved = reuseUnchangedRoutes(toNavigators(next), navigationRef.getRootState() as SceneState);
    navigationRef.resetRoot(moved as Parameters<typeof navigationRef.resetRoot>[0]);
  }
  return next !== null;
};

/** The splash closes itself when the screen below is ready. */
const SPLASH: SceneKey = 'loadingLightbox';

const isSplash = ({ key }: OpenLayer) => key === SPLASH;

const topmostLayer = () => openLayers.filter((layer) => !isSplash(layer)).at(-1);

/** Called once, before the first scene is drawn. */
export const setSceneTree = (root: SceneNode) => {
  tree = root;
};

/** Moves between scenes by their keys, from screens and thunks alike. */
export const router = {
  /** Opens a scene in the nearest open container that has it, or returns to it if it is open below. */
  open<Key extends SceneKey>(key: Key, ...[props]: Properties<Key>) {
    const now = state();
    if (opensLayer(tree, now, key)) {
      setLayers([...openLayers.filter((layer) => layer.key !== key), { key, props }]);
    } else {
      show(openScene(tree, now, key, props));
    }
  },

  /** Opens a new copy of a scene, even over itself, such as an article over the one that recommends it. */
  push<Key extends SceneKey>(key: Key, ...[props]: Properties<Key>) {
    show(pushScene(tree, state(), key, props));
  },

  /**
   * Closes the topmost layer or, if none is open, the shown scene. Returns false if there is nothing to go back to.
   */
  pop() {
    const layer = topmostLayer();
    if (layer) {
      setLayers(openLayers.filter((other) => other !== layer));
      return true;
    }
    return show(popScene(tree, state()));
  },

  canPop: () => topmostLayer() !== undefined || popScene(tree, state()) !== null,

  /**
   * Goes back to a scene, or opens it over the home screen if a link has closed it. False if home is closed too.
   */
  popTo(key: SceneKey) {
    const now = state();
    const home = popToScene(tree, now, 'homeScreen');
    return show(popToScene(tree, now, key) ?? (home && openScene(tree, home, key)));
  },

  /** Replaces the shown scene: by a fresh copy if it is the same one, or by returning to it if it is open below. */
  replace<Key extends SceneKey>(key: Key, ...[props]: Properties<Key>) {
    show(replaceScene(tree, state(), key, props));
  },

  reset<Key extends SceneKey>(key: Key, ...[props]: Properties<Key>) {
    // The splash stays open: it covers the sign-in.
    setLayers(key === 'nav_tabs' ? openLayers.filter(isSplash) : []);
    show(resetToScene(tree, key, props));
  },

  closeLayer(key: SceneKey) {
    setLayers(openLayers.filter((layer) => layer.key !== key));
  },

  /** Call this before a scene opens that the shown one does not lead to, such as a link's. */
  closeLayers() {
    setLayers(openLayers.filter(isSplash));
  },

  /** The key of the shown scene. Layers don't count. */
  currentScene: () => shownPath(state()).at(-1),

  /**
   * Returns a function that says whether the present scene is still shown, with the same properties: the form of
   * another match doesn't count.
   */
  trackShownScene() {
    const nameAndProps = () => {
      const scene = shownScene(state());
      return JSON.stringify([scene?.name, scene?.params ?? {}]);
    };
    const before = nameAndProps();
    return () => nameAndProps() === before;
  },

  /** Whether a key from outside names a scene that may be opened from there. False for unknown scenes too. */
  mayOpenFromOutside: (key: unknown, viewer: Viewer, props?: object): key is SceneKey =>
    typeof key === 'string' && mayOpenFromOutside(tree, key, viewer, props),

  /** Whether the scene is shown with these properties already, and no layer covers it. */
  isAlreadyShown: (key: string, props: object) =>
    topmostLayer() === undefined && isAlreadyShown(tree, state(), key, props),

  /** Whether a scene's opening from outside would close a screen with something unsaved. */
  losesUnsavedChanges: (key: string, isOverHome: boolean) =>
    !isInSuccessScene(tree, state()) && hasUnsavedChanges(routesClosedBy(tree, state(), isOverHome, key)),

  /** Whether a scene is shown or lies below the shown one. */
  isSceneOpen: (key: string) => isSceneOpen(tree, state(), key),

  /** Whether a layer is open, or a scene that must not be interrupted, such as the session set-up. */
  isOccupied: () => openLayers.length > 0 || isInSceneWithoutPopUps(tree, state()),
};

/** The steps that the back button takes. From another tab it leads home, and only from there out of the app. */
export const sceneSteps: SceneSteps = {
  pop: () => router.pop() || show(showFirstTab(tree, state())),
  count: () => openLayers.filter((layer) => !isSplash(layer)).length + countStepsBack(tree, state()),
  listen: (onMove) => {
    const stops = [sceneLayers.listen(onMove), navigationRef.addListener('state', onMove)];
    return () => {
      for (const stop of stops) {
        stop();
      }
    };
  },
};
