import { SessionTypes } from '@/calendar/SessionTypes';
import type { FormValues } from '@/common/forms/Forms';
import type { AnalyticsProperties } from '@/core/analytics/Analytics';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { minutesIn, type RecordedTime, timeInSession } from '@/sessions/setup/entries/sessionTimes';
import type { ChosenType } from './sessionSetupSlice';
import type { SESSION_SETUP_FORM } from './setupForm';

/** The time fields that the player has touched. Analytics receives this list after the save. */
export type FocusEvents = Partial<
  Record<
    | 'firstHalfStartTimeFocus'
    | 'firstHalfDurationFocus'
    | 'secondHalfStartTimeFocus'
    | 'secondHalfDurationFocus'
    | 'trainingStartTimeFocus'
    | 'trainingDurationFocus',
    boolean
  >
>;

type Entries = FormValues<typeof SESSION_SETUP_FORM>;

/** Reports a finished step to analytics. An error here must not stop the player. */
export const trackSetupStep = (
  step: 'Start' | 'Step 1' | 'Step 2' | 'Final Step',
  propertiesOf: () => AnalyticsProperties = () => ({}),
) => {
  try {
    MixpanelInstance.track(`Session Setup ${step}`, propertiesOf());
  } catch (error) {
    MixpanelInstance.track('Session Setup Mixpanel Failure', {
      message: error instanceof Error ? error.message : String(error),
    });
  }
};

export const isoDate = (ms: number) => new Date(ms).toISOString();

export const minutesOfHalves = ({ firstHalfDuration, secondHalfDuration }: Entries) =>
  minutesIn(firstHalfDuration) + minutesIn(secondHalfDuration);

export const trackFinalStep = (
  session: RecordedTime,
  values: Entries,
  { sessionType, isBenchmark, pitchId }: ChosenType & { pitchId: number },
) =>
  trackSetupStep('Final Step', () => {
    const isMatch = sessionType === SessionTypes.game;
    const time = (isMatch ? values.firstHalfStartTime : values.trainingStartTime) ?? '';
    return {
      SessionTypes: isMatch ? 'game' : 'training',
      ...(isMatch && { GameFormat: values.gameFormatId }),
      SessionDurationInMinutes: isMatch ? minutesOfHalves(values) : values.trainingDuration,
      SessionTime: time,
      SessionDate: isoDate(timeInSession(session, time)),
      PitchID: pitchId,
      SportID: values.sportId,
      IsBenchmark: String(isBenchmark),
    };
  });
