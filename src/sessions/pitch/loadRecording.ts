import { SESSION_POSITIONAL_DATA } from '@/core/api/endpoints';
import { parseData } from '@/core/data/parseData';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { RECORDING_RECEIVED } from './pitchPlacingSlice';
import { Recording } from './Recording';

/**
 * Loads the places of a session. They are not stored in the phone's cache, which is too small for them.
 * Resolves to true on success.
 */
export const loadRecording =
  (sessionId: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { api }) => {
    const { pitchPlacing } = getState();
    if (pitchPlacing.sessionId === sessionId && pitchPlacing.recording) {
      return true;
    }
    try {
      const { data } = await api.direct.get(SESSION_POSITIONAL_DATA({ sessionId }));
      const recording = parseData(Recording, data);
      if (recording) {
        dispatch(RECORDING_RECEIVED({ sessionId, recording }));
      }
      return recording !== undefined;
    } catch (error) {
      logError(error);
      return false;
    }
  };
