import { BackHandler } from 'react-native';

/**
 * The newest listener is asked first, and one that returns true is the last. Returns how to stop listening.
 */
export const onBackButton = (listener: () => boolean) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
};

export interface SceneSteps {
  /** Leaves the shown scene; false on a first one. */
  pop: () => boolean;
  /** How many times that will do something. */
  count: () => number;
  listen: (onMove: () => void) => () => void;
}

/** Leaves scenes by the back button when no layer over them takes it, and the app from a first scene. */
export const leaveScenesByBackButton = ({ pop }: SceneSteps) => onBackButton(pop);
