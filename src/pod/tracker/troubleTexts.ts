import { translate } from '@/i18n/translate';
import type { PodTrouble } from '@/pod/podTrouble';

type Text = Parameters<typeof translate>[0];

interface TroubleTexts {
  /** What failed. */
  cause: Text;
  /** What the user can do about it. */
  advice: Text;
}

const TEXTS: Record<PodTrouble, TroubleTexts> = {
  pod: {
    cause: 'trackerScreen.Connection to your pod lost',
    advice: 'trackerScreen.Keep it charged and close to your phone',
  },
  battery: {
    cause: 'common.Pod Not Charged',
    advice: 'common.Leave your Halvorn One Pod on the dock until fully charged',
  },
  network: {
    cause: 'trackerScreen.No internet connection',
    advice: 'trackerScreen.Find better reception, then try again',
  },
  server: {
    cause: 'trackerScreen.Problem on our server',
    advice: 'trackerScreen.Wait a few minutes, then try again',
  },
  signIn: {
    cause: 'trackerScreen.Your sign-in has expired',
    advice: 'trackerScreen.Sign out in the settings, then sign in again',
  },
  sessions: {
    cause: 'trackerScreen.Not every session could be transferred',
    advice: 'trackerScreen.Try again later',
  },
  notYours: {
    cause: 'trackerScreen.Pod no longer paired to your account',
    advice: 'trackerScreen.Pair it again to sync its sessions',
  },
};

export const causeOf = (trouble: PodTrouble) => translate(TEXTS[trouble].cause);
export const adviceOn = (trouble: PodTrouble) => translate(TEXTS[trouble].advice);

/** For a card whose heading says only that something failed. */
export const explain = (trouble: PodTrouble) => `${causeOf(trouble)}. ${adviceOn(trouble)}`;
