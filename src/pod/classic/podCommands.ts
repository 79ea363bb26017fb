import type { UnknownAction } from '@reduxjs/toolkit';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { familyOf } from '@/pod/familyOf';
import { logDiagnostic } from '@/pod/link/logDiagnostic';
import { messageOf } from '@/pod/link/messageOf';
import { type PodLink, podLink } from '@/pod/link/podLink';
import type { PodRecord } from '@/pod/PodRecord';
import * as actions from '@/pod/podActions';
import { reportFlightMode } from '@/pod/server/flightModeReport';
import { logPodInformationToServer } from '@/pod/server/podLog';
import { updateFirmwareVersion } from '@/pod/server/podServer';
import { listClassicPod } from './sessionListing';

interface Reading<Value> {
  request: UnknownAction;
  ask: (link: PodLink) => Promise<Value>;
  result: (value: Value) => UnknownAction;
  failure: (message: string) => UnknownAction;
}

/** Reads one value from the pod. Resolves to null if the pod did not answer. */
const readValue =
  <Value>(
    pod: PodRecord,
    { request, ask, result, failure }: Reading<Value>,
  ): AppThunk<Promise<Value | null>> =>
  async (dispatch, _getState, { api }) => {
    dispatch(request);
    const link = podLink(pod, api.signal);
    try {
      await link.showLights();
      const value = await ask(link);
      dispatch(result(value));
      return value;
    } catch (error) {
      dispatch(failure(messageOf(error)));
      dispatch(logDiagnostic(messageOf(error)));
      return null;
    }
  };

/** Pods of the earlier brand don't report their battery level, so the app shows a full battery. */
export const getBatteryLevel =
  (pod: PodRecord): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!familyOf(pod).isOwnBrand) {
      dispatch(actions.BATTERY_LEVEL_REQUESTED());
      dispatch(actions.BATTERY_LEVEL_UPDATE(100));
      return;
    }
    await dispatch(
      readValue(pod, {
        request: actions.BATTERY_LEVEL_REQUESTED(),
        ask: (link) => link.getBatteryLevel(),
        result: actions.BATTERY_LEVEL_UPDATE,
        failure: actions.BATTERY_LEVEL_ERROR,
      }),
    );
  };

export const getPodMode = (pod: PodRecord) =>
  readValue(pod, {
    request: actions.POD_MODE_REQUESTED(),
    ask: (link) => link.getPodMode(),
    result: actions.POD_MODE_UPDATE,
    failure: () => actions.POD_MODE_ERROR(),
  });

export const getActiveFolderNumber = (pod: PodRecord) =>
  readValue(pod, {
    request: actions.ACTIVE_FOLDER_REQUESTED(),
    ask: (link) => link.getActiveFolderNumber(),
    result: actions.ACTIVE_FOLDER_UPDATE,
    failure: () => actions.ACTIVE_FOLDER_ERROR(),
  });

export const getFirmwareVersion =
  (pod: PodRecord | null, updateServer = false): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!pod || !familyOf(pod).isOwnBrand) {
      return;
    }
    const version = await dispatch(
      readValue(pod, {
        request: actions.CHECK_FIRMWARE_START(),
        ask: (link) => link.getFirmwareVersion(),
        result: actions.CHECK_FIRMWARE_SUCCESS,
        failure: () => actions.CHECK_FIRMWARE_FAILED(),
      }),
    );
    if (updateServer && version !== null) {
      dispatch(updateFirmwareVersion(pod, version));
    }
  };

/**
 * Resolves to true when the pod has carried the command out. The actions of the lights are dispatched for all
 * commands: they mark the pod as busy meanwhile.
 */
const commandPod =
  (pod: PodRecord | null, command: (link: PodLink) => Promise<unknown>): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    if (!pod) {
      return false;
    }
    dispatch(actions.LED_UPDATE());
    try {
      await command(podLink(pod, api.signal));
      dispatch(actions.LED_COMPLETE());
      return true;
    } catch (error) {
      logError(error);
      dispatch(actions.LED_COMPLETE(messageOf(error)));
      return false;
    }
  };

export const resetPod = (pod: PodRecord | null) => commandPod(pod, (link) => link.resetPod());
export const clearPod = (pod: PodRecord | null) => commandPod(pod, (link) => link.clearPod());
export const setFlightMode = (pod: PodRecord | null) => commandPod(pod, (link) => link.setFlightMode());
/** Empties the pod and switches it off. */
export const setShippingMode = (pod: PodRecord | null) => commandPod(pod, (link) => link.setShippingMode());
/** `sequence` lets the pod's lights run in sequence, as they do during a transfer. */
export const setPodLEDState = (pod: PodRecord | null, light: boolean, sequence: boolean) =>
  commandPod(pod, (link) => link.setLEDState(light, sequence));

export const formatPod =
  (pod: PodRecord): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    dispatch(actions.FORMAT_POD_REQUESTED());
    const link = podLink(pod, api.signal);
    try {
      await link.showLights();
      await link.formatPod();
      dispatch(logDiagnostic('Format request sent'));
      dispatch(actions.FORMAT_POD_COMPLETE());
      return true;
    } catch (error) {
      dispatch(logDiagnostic('Format failed'));
      dispatch(actions.FORMAT_POD_ERROR(messageOf(error)));
      return false;
    }
  };

/** Turns the airplane mode on. The pod must confirm the command, since it can't be reached afterwards. */
export const updateFlightMode =
  (pod: PodRecord): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (!familyOf(pod).isOwnBrand || !(await dispatch(setFlightMode(pod)))) {
      return false;
    }
    dispatch(actions.FLIGHT_MODE_UPDATED(true));
    dispatch(reportFlightMode(pod));
    return true;
  };

/** Lists all sessions on the pod and puts them into the store. */
export const getSnapshots =
  (pod: PodRecord, start = 0): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { api }) => {
    dispatch(actions.SCANNING());
    try {
      if (familyOf(pod).isOwnBrand) {
        await podLink(pod, api.signal).showLights();
      }
      const { recorded } = await listClassicPod(api, pod, { start });
      dispatch(actions.SNAPSHOTS_RECEIVED([...recorded]));
    } catch (error) {
      dispatch(actions.SNAPSHOTS_ERROR(messageOf(error)));
      dispatch(logDiagnostic(messageOf(error)));
    }
  };

export const writeToPodLog =
  (logType: string, pod: PodRecord | null, message: unknown): AppThunk =>
  (dispatch, _getState, { api }) => {
    dispatch(actions.LOGGING());
    logPodInformationToServer(api, { logType, pod, snapshots: [], message });
  };
