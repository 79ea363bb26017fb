import { SessionTypes } from '@/calendar/SessionTypes';
import { useFormValues } from '@/common/forms/formValues';
import { type Load, useLoad } from '@/common/loading/useLoad';
import { SportIds } from '@/core/reference/sports';
import { useAppSelector } from '@/core/store/hooks';
import type { Point } from '@/sessions/pitch/position/placement';
import { playedParts } from '@/sessions/pitch/position/playedParts';
import { startingPitch } from '@/sessions/pitch/position/startingPitch';
import { getPitchDetails } from '@/sessions/setup/loadSetup';
import { NO_PITCH, type PitchPositionResult } from '@/sessions/setup/sessionSetupSlice';
import { SESSION_SETUP_FORM } from '@/sessions/setup/setupForm';
import { loadRecording } from './loadRecording';

/** Combines the two loads that a pitch needs. The result has arrived when both have arrived. */
const combineLoads = (one: Load, other: Load): Load => ({
  status: [one, other].find(({ status }) => status !== 'arrived')?.status ?? 'arrived',
  tryAgain: () => {
    for (const load of [one, other]) {
      if (load.status === 'failed') {
        load.tryAgain();
      }
    }
  },
});

interface SessionPitch {
  load: Load;
  /** The places where the player ran, for each half or for the training. */
  parts: Point[][];
  /** Null while there is no track that shows where the pitch lies. */
  pitch: PitchPositionResult | null;
}

/** The pitch of the session that is being set up. */
export const usePitch = (): SessionPitch => {
  const { sessionDetails, sessionType, pitchId, pitchDetails } = useAppSelector(
    ({ sessionSetup }) => sessionSetup,
  );
  const { recording, placed } = useAppSelector(({ pitchPlacing }) => pitchPlacing);
  const entries = useFormValues(SESSION_SETUP_FORM);
  const sessionId = sessionDetails?.sessionId ?? 0;
  const recordingLoad = useLoad(loadRecording, sessionId);
  const pitchLoad = useLoad(getPitchDetails, sessionId, pitchId);
  // A new pitch can be placed even if its size limits have not loaded.
  const isPitchKnown = pitchDetails !== null || (pitchId === NO_PITCH && pitchLoad.status === 'failed');

  if (!sessionDetails || !recording || !isPitchKnown) {
    return { load: combineLoads(recordingLoad, pitchLoad), parts: [], pitch: null };
  }
  // Everything is there, even if a load is running again or has failed since.
  const load: Load = { ...recordingLoad, status: 'arrived' };
  const isMatch = sessionType === SessionTypes.game;
  const parts = playedParts(recording, sessionDetails, entries, isMatch);
  const places = parts.flat();
  if (places.length === 0) {
    return { load, parts, pitch: null };
  }
  const match = isMatch
    ? { sportId: entries.sportId ?? SportIds.soccer, gameFormatId: entries.gameFormatId }
    : null;
  const isDirectionPlayUp = sessionDetails.isDirectionPlayUp ?? 1;
  const pitch = { ...startingPitch(pitchDetails, places, match), isDirectionPlayUp, ...placed };
  return { load, parts, pitch };
};
