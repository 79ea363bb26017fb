import { createNavigationContainerRef } from '@react-navigation/native';
import type { SceneKey } from '@/app/sceneTree';
import { fromNavigators, toNavigators } from './routeNames';
import type { SceneNode } from './SceneNode';
import type { SceneProps } from './SceneProps';
import {
  completeState,
  openScene,
  opensLayer,
  popScene,
  popToScene,
  replaceScene,
  resetToScene,
  type SceneParameters,
  type SceneState,
  shownPath,
} from './sceneState';

type PropsOf<Key extends SceneKey> = Key extends keyof SceneProps ? SceneProps[Key] : undefined;
type Properties<Key extends SceneKey> = undefined extends PropsOf<Key> ? [PropsOf<Key>?] : [PropsOf<Key>];

/** The container in which React Navigation draws the tree. */
export const navigationRef = createNavigationContainerRef();

interface OpenLayer {
  key: SceneKey;
  props: SceneParameters;
}

let tree: SceneNode = { key: 'root' };
let openLayers: readonly OpenLayer[] = [];
const layerListeners = new Set<() => void>();

const setLayers = (layers: readonly OpenLayer[]) => {
  openLayers = layers;
  for (const listener of layerListeners) {
    listener();
  }
};

/** Layers above the tree, the topmost last. */
export const sceneLayers = {
  get: () => openLayers,
  listen: (listener: () => void) => {
    layerListeners.add(listener);
    return () => {
      layerListeners.delete(listener);
    };
  },
};

/** The navigators know a new state only once they have drawn it; the next move may come before that. */
let undrawn: SceneState | null = null;
navigationRef.addListener('state', () => {
  undrawn = null;
});

/** Before the container has mounted there is no state, and nothing to move. */
const drawnState = () => {
  const drawn = navigationRef.isReady()
    ? (navigationRef.getRootState() as SceneState | undefined)
    : undefined;
  return completeState(tree, drawn && fromNavigators(drawn));
};

const state = () => undrawn ?? drawnState();

const show = (next: SceneState | null) => {
  if (next && navigationRef.isReady()) {
    undrawn = next;
    navigationRef.resetRoot(toNavigators(next) as Parameters<typeof navigationRef.resetRoot>[0]);
  }
  return next !== null;
};

/** A sign-in goes on behind its splash; every other new beginning takes the layers away. */
const KEEPS_LAYERS: SceneKey = 'nav_tabs';

/** Called once, before the first scene is drawn. */
export const setSceneTree = (root: SceneNode) => {
  tree = root;
};

/** Moves between scenes by their keys, from screens and thunks alike. */
export const router = {
  /** In the nearest open container that has the scene; one that lies below is returned to. */
  open<Key extends SceneKey>(key: Key, ...[props]: Properties<Key>) {
    const now = state();
    if (opensLayer(tree, now, key)) {
      setLayers([...openLayers.filter((layer) => layer.key !== key), { key, props }]);
    } else {
      show(openScene(tree, now, key, props));
    }
  },

  /** Closes the topmost layer, else leaves the shown scene. False on a first scene. */
  pop() {
    if (openLayers.length > 0) {
      setLayers(openLayers.slice(0, -1));
      return true;
    }
    return show(popScene(tree, state()));
  },

  canPop: () => openLayers.length > 0 || popScene(tree, state()) !== null,

  /** False when the scene is not open. */
  popTo(key: SceneKey) {
    return show(popToScene(tree, state(), key));
  },

  replace<Key extends SceneKey>(key: Key, ...[props]: Properties<Key>) {
    show(replaceScene(tree, state(), key, props));
  },

  reset<Key extends SceneKey>(key: Key, ...[props]: Properties<Key>) {
    if (key !== KEEPS_LAYERS) {
      setLayers([]);
    }
    show(resetToScene(tree, key, props));
  },

  closeLayer(key: SceneKey) {
    setLayers(openLayers.filter((layer) => layer.key !== key));
  },

  /** The key of the shown scene, layers aside. */
  currentScene: () => shownPath(state()).at(-1),
};
