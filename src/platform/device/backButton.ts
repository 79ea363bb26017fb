import { BackHandler } from 'react-native';

/**
 * The newest listener is called first. If it returns true, it has handled the press, and no other is called.
 * Returns a function that stops listening.
 */
export const onBackButton = (listener: () => boolean) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
};

export interface SceneSteps {
  /** Leaves the shown scene. Returns false on a first scene, which has none before it. */
  pop: () => boolean;
  /** How many times `pop` can still leave a scene. */
  count: () => number;
  listen: (onMove: () => void) => () => void;
}

/**
 * Makes the back button leave the current scene, or the app on a first scene. Open layers handle the button first.
 */
export const leaveScenesByBackButton = ({ pop }: SceneSteps) => onBackButton(pop);
