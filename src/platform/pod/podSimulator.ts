import type { PodFault } from './SimulatedPods';
import type { PodForRoom, PodPlace } from './simulatorChoices';

/** What somebody in the room would see. */
export interface RoomView {
  pod: PodForRoom;
  /** The pods switch themselves off after some syncs. */
  isOn: boolean;
  place: PodPlace;
  /** Percent. */
  battery: number;
  /** How many sessions the pod holds. */
  sessions: number;
  faults: readonly PodFault[];
}

/** The surroundings of somebody who tries the app without a pod of his own. */
export interface PodRoom {
  look: () => RoomView;
  /** Takes the pod in place of the one that was there, switched on. */
  put: (pod: PodForRoom) => void;
  /** Newer pods do not tell where they are. */
  moveTo: (place: PodPlace) => void;
  /** Newer pods know interrupted and silent reads only. */
  setFault: (fault: PodFault, isOn: boolean) => void;
  /** Percent. */
  setBattery: (level: number) => void;
  /** Lets the pod record one more session, which has just ended. */
  play: (minutes: number) => void;
  /** The phone's own switch. */
  switchBluetooth: (isOn: boolean) => void;
}

/** On a phone the pods are real. */
export const podRoom: PodRoom | null = null;
