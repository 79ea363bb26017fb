import { MixpanelInstance } from './MixpanelInstance';

/** Reports that a screen has opened. Use the returned function as the effect's clean-up: it reports the closing. */
export const trackComponentMountEffect = (name: string) => {
  MixpanelInstance.track(`${name}: Enter`);
  MixpanelInstance.timeEvent(`${name}: Exit`);
  return () => MixpanelInstance.track(`${name}: Exit`);
};
