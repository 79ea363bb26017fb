import { RequestFailure } from '@/core/api/answers/RequestFailure';
import type { PodRecord } from '@/pod/PodRecord';
import { BleManager } from './BleManager';

/** The commands of one pod. They reject once `signal` is aborted, at the end of the user's session. */
export const podLink = ({ uuid, localName = null }: PodRecord, signal: AbortSignal) => {
  const bound =
    <Rest extends unknown[], Answer>(
      command: (uuid: string, localName: string | null, ...rest: Rest) => Promise<Answer>,
    ) =>
    async (...rest: Rest) => {
      if (signal.aborted) {
        throw new RequestFailure('ended');
      }
      return command(uuid, localName, ...rest);
    };
  return {
    getSnapshots: bound(BleManager.getSnapshots),
    getSession: bound(BleManager.getSession),
    getPodFullState: bound(BleManager.getPodFullState),
    getPodMode: bound(BleManager.getPodMode),
    getBatteryLevel: bound(BleManager.getBatteryLevel),
    getFirmwareVersion: bound(BleManager.getFirmwareVersion),
    getActiveFolderNumber: bound(BleManager.getActiveFolderNumber),
    updateFirmware: bound(BleManager.updateFirmware),
    setLEDState: bound(BleManager.setLEDState),
    resetPod: bound(BleManager.resetPod),
    clearPod: bound(BleManager.clearPod),
    formatPod: bound(BleManager.formatPod),
    setFlightMode: bound(BleManager.setFlightMode),
    setShippingMode: bound(BleManager.setShippingMode),
    turnOffPod: bound(BleManager.turnOffPod),
  };
};

export type PodLink = ReturnType<typeof podLink>;
