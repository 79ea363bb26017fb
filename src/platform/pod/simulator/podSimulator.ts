import type { PodFault } from './SimulatedPods';
import type { PodChoice, PodPlace } from './simulatorChoices';

/** What the simulator shows of the pod beside the phone. */
export interface SimulatorView {
  pod: PodChoice;
  /** The pods switch themselves off after some syncs. */
  isOn: boolean;
  place: PodPlace;
  /** Percent. */
  battery: number;
  /** How many sessions the pod holds. */
  sessions: number;
  faults: readonly PodFault[];
}

/** Simulates the pod of somebody who tries the app in a browser. */
export interface PodSimulator {
  look: () => SimulatorView;
  /** Takes the pod in place of the one that was there, switched on. */
  put: (pod: PodChoice) => void;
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
  /** A coach's squad comes out to train, or goes home. */
  bringSquad: (isThere: boolean) => void;
  /** One of the squad's pods can't be read. */
  silenceSquadsPod: (index: number, isSilent: boolean) => void;
}

/** On a phone the pods are real. */
export const podSimulator: PodSimulator | null = null;
