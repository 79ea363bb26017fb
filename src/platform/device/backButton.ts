import { BackHandler } from 'react-native';

/**
 * The newest listener is called first. If it returns true, it has handled the press, and no other is called.
 * Returns a function that stops listening.
 */
export const onBackButton = (listener: () => boolean) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
};

/** The steps back that the user can take inside the app. */
export interface SceneSteps {
  /** Leaves the shown scene, or another tab for the first one. Returns false if there is nothing to go back to. */
  pop: () => boolean;
  /** How many steps back are left. */
  count: () => number;
  /** Calls `onMove` when this number may have changed. Returns a function that stops listening. */
  listen: (onMove: () => void) => () => void;
}

/**
 * Makes the back button leave the current scene, or the app on a first scene. Open layers handle the button first.
 */
export const leaveScenesByBackButton = ({ pop }: SceneSteps) => onBackButton(pop);
