import { MixpanelInstance } from './MixpanelInstance';

/** For an effect that runs once: reports that a screen opens, and with the answered function that it goes. */
export const trackComponentMountEffect = (name: string) => {
  MixpanelInstance.track(`${name}: Enter`);
  MixpanelInstance.timeEvent(`${name}: Exit`);
  return () => MixpanelInstance.track(`${name}: Exit`);
};
