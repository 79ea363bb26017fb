import type { PodFault } from './SimulatedPods';
import type { PodChoice, PodPlace } from './simulatorChoices';

/** The state of the chosen pod. */
export interface SimulatorState {
  pod: PodChoice;
  /** Whether the pod is switched on. The app switches some pods off after a sync. */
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
  getState: () => SimulatorState;
  /** Replaces the chosen pod by this one, and switches it on. */
  choosePod: (pod: PodChoice) => void;
  /** Changes nothing for a newer pod, which does not report where it is. */
  moveTo: (place: PodPlace) => void;
  /** Newer pods simulate interrupted and silent reads only. */
  setFault: (fault: PodFault, isOn: boolean) => void;
  /** Percent. */
  setBattery: (level: number) => void;
  /** Adds a session that has just ended. Changes nothing for a newer pod. */
  addSession: (minutes: number) => void;
  switchBluetooth: (isOn: boolean) => void;
  /** Brings the pods of a coach's squad into range, or takes them away. */
  setSquadInRange: (isInRange: boolean) => void;
  /** Makes one of the squad's pods unreadable, or readable again. */
  setSquadPodSilent: (index: number, isSilent: boolean) => void;
}

/** Null on a phone, where the pods are real. */
export const podSimulator: PodSimulator | null = null;
