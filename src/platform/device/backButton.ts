import { BackHandler } from 'react-native';

/**
 * The newest listener is called first. One that returns true has handled the press, so no other is called. Returns
 * how to stop listening.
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

/** Makes the back button leave the shown scene, or on a first scene the app. Open layers handle it before. */
export const leaveScenesByBackButton = ({ pop }: SceneSteps) => onBackButton(pop);
