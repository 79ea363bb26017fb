import type { PickerValue } from '@/platform/controls/PickerItem';

/** The entries of all steps. Times of day have the form "HH:mm", and durations are minutes as text. */
export interface SessionSetupFormValues {
  sportId: number;
  /** Whether to save the session in the phone's health app too. */
  isUsingHealthKit: boolean;
  subPositionId: number;
  /** The name of a training. A match is named after the opponent. */
  sessionName: string;
  trainingStartTime: string;
  trainingDuration: string;
  gameFormatId: PickerValue;
  opponentName: string;
  youScore: string;
  opponentScore: string;
  firstHalfStartTime: string;
  firstHalfDuration: string;
  secondHalfStartTime: string;
  secondHalfDuration: string;
  /** Whether to leave out everything that was recorded outside the halves. */
  isUsingGameActivity: boolean;
}

export const SESSION_SETUP_FORM = 'sessionSetupForm';

declare module '@/common/forms/Forms' {
  interface Forms {
    [SESSION_SETUP_FORM]: SessionSetupFormValues;
  }
}
