import { RequestFailure } from '@/core/api/answers/RequestFailure';
import type { PodRecord } from '@/pod/PodRecord';
import { BleManager } from './BleManager';

/** The commands of one pod. They reject once `signal` is aborted, at the end of the user's session. */
export const podLink = ({ uuid, localName = null }: PodRecord, signal: AbortSignal) => {
  const bindToPod =
    <Rest extends unknown[], Answer>(
      command: (uuid: string, localName: string | null, ...rest: Rest) => Promise<Answer>,
    ) =>
    async (...rest: Rest) => {
      if (signal.aborted) {
        throw new RequestFailure('cancelled');
      }
      return command(uuid, localName, ...rest);
    };
  const setLEDState = bindToPod(BleManager.setLEDState);
  return {
    getSnapshots: bindToPod(BleManager.getSnapshots),
    getSession: bindToPod(BleManager.getSession),
    getPodFullState: bindToPod(BleManager.getPodFullState),
    getPodMode: bindToPod(BleManager.getPodMode),
    getBatteryLevel: bindToPod(BleManager.getBatteryLevel),
    getFirmwareVersion: bindToPod(BleManager.getFirmwareVersion),
    getActiveFolderNumber: bindToPod(BleManager.getActiveFolderNumber),
    updateFirmware: bindToPod(BleManager.updateFirmware),
    setLEDState,
    turnLightsOff: () => setLEDState(false, false),
    /** Turns the pod's lights on. If they run in sequence, this stops the sequence. */
    showLights: () => setLEDState(true, false),
    /** Lets the pod's lights run in sequence, which shows that a transfer is running. */
    showTransferLights: () => setLEDState(true, true),
    resetPod: bindToPod(BleManager.resetPod),
    clearPod: bindToPod(BleManager.clearPod),
    formatPod: bindToPod(BleManager.formatPod),
    setFlightMode: bindToPod(BleManager.setFlightMode),
    setShippingMode: bindToPod(BleManager.setShippingMode),
    turnOffPod: bindToPod(BleManager.turnOffPod),
  };
};

export type PodLink = ReturnType<typeof podLink>;
