import type { SceneSteps } from './backButton';

/*
 * A browser's back button goes to the former entry of the browser's history. So for every step back that the user can
 * take inside the app, the history gets an entry with a number. When the browser has gone back by some entries, the
 * app closes as many layers and scenes.
 */

/** The back-button listeners of open layers, the newest last. */
const listeners = new Set<() => boolean>();

/** Returns false if no listener has handled this. That of a screen below another one does nothing. */
const closeTopLayer = () => [...listeners].findLast((listener) => listener()) !== undefined;

/** Dialogs and modals handle Escape themselves, and keep the event from reaching the window. */
const onKeyUp = ({ key }: KeyboardEvent) => {
  if (key === 'Escape') closeTopLayer();
};

let scenes: SceneSteps | undefined;

/** The number of the current entry in the browser's history. The app's first entry has the number 0. */
let entry = 0;

const entryOf = (state: { entry?: number } | null) => state?.entry;

/**
 * Adds a history entry for every possible step back. It must run right after the user's tap, since Chromium skips
 * entries that were made without one. If a scene closes by itself, the next scene uses its entry.
 */
const makeEntries = () => {
  const possibleSteps = scenes ? scenes.count() + listeners.size : 0;
  while (entry < possibleSteps) {
    entry += 1;
    window.history.pushState({ entry }, '');
  }
};

const onPopState = ({ state }: PopStateEvent) => {
  const reachedEntry = entryOf(state);
  if (reachedEntry === undefined) {
    // The part of the address after "#" has changed, for which the browser adds an entry by itself.
    entry += 1;
    window.history.replaceState({ entry }, '');
    return;
  }
  const stepsBack = entry - reachedEntry;
  entry = reachedEntry;
  for (let step = 0; step < stepsBack; step += 1) {
    if (!closeTopLayer() && !scenes?.pop()) {
      // On a first scene, the back button leaves the app, so the browser returns to the page before it.
      window.history.go(-entry - 1);
      return;
    }
  }
};

/** In a browser the Escape key closes layers too. */
export const onBackButton = (listener: () => boolean) => {
  if (listeners.size === 0) window.addEventListener('keyup', onKeyUp);
  listeners.add(listener);
  makeEntries();
  return () => {
    listeners.delete(listener);
    if (listeners.size === 0) window.removeEventListener('keyup', onKeyUp);
  };
};

/** Makes the browser's back button and gesture work like a phone's. */
export const leaveScenesByBackButton = (steps: SceneSteps) => {
  scenes = steps;
  entry = entryOf(window.history.state) ?? 0;
  window.history.replaceState({ entry }, '');
  window.addEventListener('popstate', onPopState);
  const stopListening = steps.listen(makeEntries);
  return () => {
    scenes = undefined;
    window.removeEventListener('popstate', onPopState);
    stopListening();
  };
};
