import * as v from 'valibot';
import type { RootState } from '@/app/rootReducer';
import { SESSION_DELETE_SUCCESS } from '@/calendar/calendarSlice';
import { checkIfSessionDeleted } from '@/calendar/checkIfSessionDeleted';
import { showAlert } from '@/common/alerts/alertUtil';
import { submittedValues } from '@/common/forms/formValues';
import Analytics from '@/core/analytics/Analytics';
import { events } from '@/core/analytics/events';
import type { DeletableResult } from '@/core/api/answers/loadDeletable';
import { failureOf } from '@/core/api/answers/RequestFailure';
import { changeDeletable } from '@/core/api/changes/changeDeletable';
import { PITCH, SET_SESSION_DETAILS } from '@/core/api/endpoints';
import { parseData } from '@/core/data/parseData';
import { numeric } from '@/core/data/schemas';
import { AppEventBus, CLOSE_LOAD_LIGHTBOX } from '@/core/events/AppEventBus';
import { logError } from '@/core/log';
import { selectSubPositionsOf } from '@/core/reference/positionSlice';
import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { dayRange } from '@/core/time/time';
import { translate } from '@/i18n/translate';
import { HealthKitService } from '@/platform/services/healthKit';
import { SESSION_DETAILS_OUTDATED } from '@/sessions/details/sessionDetailsSlice';
import { momentsOf } from '@/sessions/setup/entries/sessionTimes';
import { setupRequest } from '@/sessions/setup/entries/setupRequest';
import { SYNCED_SESSION_SETUP_COMPLETE } from '@/sessions/synced/syncSessionsSlice';
import { endSetup } from './endSetup';
import {
  type PitchPositionResult,
  SESSION_SETUP_PITCH_SAVED,
  type SessionSetupState,
} from './sessionSetupSlice';
import { type FocusEvents, trackFinalStep } from './setupAnalytics';
import { SESSION_SETUP_FORM } from './setupForm';

interface SaveOptions {
  /** The name of the step that saves, as used in analytics. */
  screen: string;
  focusEvents: FocusEvents;
}

/**
 * The time limit for saving the pitch and the set-up, including retries. It ends before the loading screen closes
 * itself.
 */
const SAVE_TIMEOUT_MS = 28_000;

/** Each request may take half of that time. The set-up gets the time that the pitch has left over. */
const timeoutOptions = (deadline: number) => ({ timeoutMs: SAVE_TIMEOUT_MS / 2, deadline });

const SavedPitch = v.object({ pitchId: numeric });

/**
 * Saves the pitch and resolves to its id. If the server answers with an error, this resolves to undefined,
 * and the other entries are still saved. If the server does not answer, this throws, and nothing is saved.
 */
const savePitch =
  (
    placement: PitchPositionResult,
    { setupProps, pitchId, pitchDetails }: SessionSetupState,
    deadline: number,
  ): AppThunk<Promise<number | undefined>> =>
  async (dispatch, _getState, { api }) => {
    // Leaves out the details of any other pitch, so that they don't overwrite this one.
    const known =
      pitchDetails?.pitchId === undefined || pitchDetails.pitchId === pitchId ? pitchDetails : null;
    const pitch = { ...known, ...placement };
    try {
      const { data } = await api.put(PITCH({ pitchId }), pitch, timeoutOptions(deadline));
      const saved = parseData(SavedPitch, data);
      if (saved && setupProps) {
        const { sessionId } = setupProps;
        dispatch(SESSION_SETUP_PITCH_SAVED({ sessionId, ...saved, pitchDetails: { ...pitch, ...saved } }));
      }
      return saved?.pitchId;
    } catch (error) {
      if (!failureOf(error).response) {
        throw error;
      }
      logError(error);
      return undefined;
    }
  };

const saveSetup =
  (
    state: RootState,
    { pitchId, isDirectionPlayUp }: { pitchId: number; isDirectionPlayUp: number | null },
    deadline: number,
  ): AppThunk<Promise<DeletableResult>> =>
  async (dispatch) => {
    const { sessionDetails: session, setupProps, sessionType, isBenchmark } = state.sessionSetup;
    const { playerId } = state.userData;
    const values = submittedValues(state, SESSION_SETUP_FORM);
    if (!session || playerId === null) {
      throw new Error('There is no session to set up');
    }
    trackFinalStep(session, values, { sessionType, isBenchmark, pitchId });
    const request = setupRequest(values, {
      session,
      sessionType,
      isBenchmark,
      positions: selectSubPositionsOf(values.sportId ?? 0)(state),
      playerId,
      pitchId,
      isDirectionPlayUp,
    });
    const { sessionId, sessionTimestampStart } = session;
    const options = { ...timeoutOptions(deadline), expectsData: true };
    const isSaved = await dispatch(
      changeDeletable({
        send: (api) => api.patch(SET_SESSION_DETAILS({ sessionId }), request, options),
        afterSave: SESSION_DETAILS_OUTDATED(sessionId),
        change: { subject: 'sessions', ...dayRange(sessionTimestampStart), sessionId },
        checkIfDeleted: checkIfSessionDeleted(sessionId, sessionTimestampStart),
      }),
    );
    const isGone = isSaved === null;
    if (isGone) {
      dispatch(SESSION_DELETE_SUCCESS({ sessionId, startTime: sessionTimestampStart }));
    }
    if (isSaved && setupProps?.inSyncedSessionsFlow) {
      const { title = '' } = request;
      dispatch(
        SYNCED_SESSION_SETUP_COMPLETE({ sessionId, title, sessionType: sessionType ?? 0, isBenchmark }),
      );
    }
    return isSaved;
  };

const saveToHealthApp = async ({ sessionSetup, form }: RootState) => {
  const { sessionDetails: session } = sessionSetup;
  const { isUsingHealthKit, sportId } = submittedValues({ form }, SESSION_SETUP_FORM);
  if (!session || !isUsingHealthKit) {
    return;
  }
  await HealthKitService.initializeHealthKit();
  await HealthKitService.saveRunvikSessionAsActivity({
    sessionId: session.sessionId,
    caloriesBurned: session.caloriesBurned ?? 0,
    distanceM: session.sessionDistanceM ?? 0,
    topSpeedMS: session.sessionTopSpeedMS ?? 0,
    powerPlays: session.sessionPowerPlays ?? 0,
    sprintDistanceM: session.sessionSprintDistanceM ?? 0,
    ...momentsOf(session),
    sportId,
  });
};

/** `savedWithoutPitch` means that only the pitch failed, and `gone` that another phone has deleted the session. */
type Outcome = 'saved' | 'savedWithoutPitch' | 'failed' | 'gone';

/** Sends the pitch first, since the set-up contains its id. */
const sendPitchAndSetup =
  (
    placement: PitchPositionResult | null,
    state: RootState,
    { screen, focusEvents }: SaveOptions,
  ): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    const { setupProps, sessionDetails, sessionType, pitchId } = state.sessionSetup;
    const deadline = Date.now() + SAVE_TIMEOUT_MS;
    try {
      const newPitchId = placement
        ? await dispatch(savePitch(placement, state.sessionSetup, deadline))
        : undefined;
      const hasPitchChanged = newPitchId !== undefined;
      if (hasPitchChanged) {
        Analytics.trackEvent(screen, events.pitchUpdated);
      }
      const { isDirectionPlayUp = null } = placement ?? sessionDetails ?? {};
      const setup = saveSetup(state, { pitchId: newPitchId ?? pitchId, isDirectionPlayUp }, deadline);
      const isSaved = await dispatch(setup);
      if (!isSaved) {
        return isSaved === null ? 'gone' : 'failed';
      }
      const isEditExisting = setupProps?.isEditExisting ?? false;
      const report = { isEditExisting, ...focusEvents, sessionType, hasPitchChanged };
      Analytics.trackEvent(screen, events.setupSetSessionDetails, undefined, report);
      return placement && !hasPitchChanged ? 'savedWithoutPitch' : 'saved';
    } catch (error) {
      logError(error);
      return 'failed';
    }
  };

/**
 * Saves all entries, and the pitch if the player has placed it, then opens the confirmation and resolves to true.
 * On failure it shows an alert, and the player stays on this step with all entries. If another phone has deleted the
 * session, the alert says so and closes the set-up.
 */
export const savePitchAndSetup =
  (placement: PitchPositionResult | null, options: SaveOptions): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { api }) => {
    // Keeps the current state, since the player may open another session during the save.
    const state = getState();
    const { setupProps } = state.sessionSetup;
    const isStillOpen = () =>
      router.isSceneOpen('sessionSetupType') && getState().sessionSetup.setupProps === setupProps;
    router.open('loadingLightbox');
    const outcome = await dispatch(sendPitchAndSetup(placement, state, options));
    if (outcome === 'failed' || outcome === 'gone') {
      AppEventBus.emit(CLOSE_LOAD_LIGHTBOX);
      const hasSignedOut = api.signal.aborted;
      if (outcome === 'gone' && !hasSignedOut) {
        const close = () => isStillOpen() && dispatch(endSetup());
        showAlert(translate('common.Edit Session'), translate('common.This is no longer available'), close);
      } else if (!hasSignedOut) {
        showAlert(translate('common.Edit Session'), translate('error.Failed to save session'));
      }
      const isEditExisting = setupProps?.isEditExisting ?? false;
      Analytics.trackEvent(options.screen, 'Session details save failed', undefined, { isEditExisting });
      return false;
    }
    saveToHealthApp(state).catch(logError);
    if (isStillOpen()) {
      router.open('sessionSetupConfirm');
    }
    AppEventBus.emit(CLOSE_LOAD_LIGHTBOX);
    if (outcome === 'savedWithoutPitch') {
      showAlert(
        translate('sessionSetupPitchPositionerScreen.Error Saving Pitch'),
        translate('error.Your changes could not be saved Please try again'),
      );
    }
    return true;
  };
