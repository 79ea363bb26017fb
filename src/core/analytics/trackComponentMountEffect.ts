import { MixpanelInstance } from './MixpanelInstance';

/** For an effect that runs once: reports that a screen opens, and with the returned function that it closes. */
export const trackComponentMountEffect = (name: string) => {
  MixpanelInstance.track(`${name}: Enter`);
  MixpanelInstance.timeEvent(`${name}: Exit`);
  return () => MixpanelInstance.track(`${name}: Exit`);
};
