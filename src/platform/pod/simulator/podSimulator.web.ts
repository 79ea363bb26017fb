import { getUrlParameter } from '@/platform/device/getUrlParameter';
import { orbaniApi } from '@/platform/memory/orbaniApi';
import { simulatedPods } from '@/platform/memory/podModule';
import { earlierBrandPod, ownBrandPod, recording } from './examplePods';
import type { PodSimulator } from './podSimulator';
import { rememberPods, restorePods } from './rememberedPods';
import { newerPod } from './SimulatedNewerPods';
import { type PodFault, RawPodMode } from './SimulatedPods';
import { simulatedSquad } from './simulatedSquad';
import { type PodChoice, type PodPlace, podPlaces } from './simulatorChoices';

declare global {
  /** For the browser's console. For example, `runvikPodSimulator.choosePod('strivon')` chooses another pod. */
  var runvikPodSimulator: PodSimulator | undefined;
}

/** How long a command takes, in milliseconds. Reading a session then takes about two seconds. */
const REALISTIC_DELAY_MS = 80;
const MINUTE_MS = 60_000;

const pods = { runvik: ownBrandPod(Date.now()), strivon: earlierBrandPod(Date.now()), newer: newerPod() };

const squad = simulatedSquad(Date.now());

let chosen: PodChoice = 'none';

const putInRange = (pod: PodChoice) => {
  chosen = pod;
  simulatedPods.pods = pod === 'runvik' || pod === 'strivon' ? [pods[pod]] : [];
  orbaniApi.pods = pod === 'newer' ? [pods.newer] : [];
};

const choosePod = (pod: PodChoice) => {
  putInRange(pod);
  for (const classicPod of simulatedPods.pods) {
    Object.assign(classicPod, { isOn: true, isInFlightMode: false });
  }
  for (const newer of orbaniApi.pods) {
    newer.isOn = true;
  }
};

const MODES: Record<PodPlace, number> = {
  dock: RawPodMode.Charging,
  bag: RawPodMode.Standby,
  vest: RawPodMode.Active,
};

const placeOf = (mode: number | undefined) => podPlaces.find((place) => MODES[place] === mode) ?? 'bag';

/** The simulator's names for the faults of newer pods. */
const FAULT_NAMES = { interrupted: 'interruptedRead', silent: 'silentRead' } as const;

const getNewerPodFaults = () => {
  const { transferFault } = orbaniApi;
  return transferFault === 'interrupted' || transferFault === 'silent' ? [FAULT_NAMES[transferFault]] : [];
};

const setNewerPodFault = (fault: PodFault, isOn: boolean) => {
  const transferFault = fault === 'silentRead' ? 'silent' : 'interrupted';
  orbaniApi.transferFault = isOn ? transferFault : null;
};

export const podSimulator: PodSimulator = {
  getState: () => {
    const [classicPod] = simulatedPods.pods;
    const pod = classicPod ?? orbaniApi.pods[0];
    return {
      pod: chosen,
      isOn: pod?.isOn ?? false,
      place: placeOf(classicPod?.mode),
      battery: pod?.battery ?? 0,
      sessions: (classicPod?.recordings ?? orbaniApi.pods[0]?.sessions ?? []).length,
      faults: classicPod ? [...classicPod.faults] : getNewerPodFaults(),
    };
  },
  choosePod: choosePod,
  moveTo: (place) => {
    for (const pod of simulatedPods.pods) {
      // Putting the pod into a dock or a vest ends its flight mode.
      Object.assign(pod, { mode: MODES[place], isInFlightMode: place === 'bag' && pod.isInFlightMode });
    }
  },
  setFault: (fault, isOn) => {
    for (const { faults } of simulatedPods.pods) {
      isOn ? faults.add(fault) : faults.delete(fault);
    }
    if (chosen === 'newer') {
      setNewerPodFault(fault, isOn);
    }
  },
  setBattery: (battery) => {
    for (const pod of [...simulatedPods.pods, ...orbaniApi.pods]) {
      pod.battery = battery;
    }
  },
  addSession: (minutes) => {
    for (const { recordings } of simulatedPods.pods) {
      const sessionNumber = Math.max(0, ...recordings.map((session) => session.sessionNumber)) + 1;
      recordings.push(recording(sessionNumber, Date.now() - minutes * MINUTE_MS, minutes));
    }
  },
  switchBluetooth: (isOn) => {
    simulatedPods.switchAdapter(isOn);
    orbaniApi.isBluetoothOn = isOn;
  },
  setSquadInRange: (isInRange) => {
    const others = orbaniApi.pods.filter((pod) => !squad.includes(pod));
    orbaniApi.pods = isInRange ? [...others, ...squad] : others;
  },
  setSquadPodSilent: (index, isSilent) => {
    Object.assign(squad[index] ?? {}, { isSilent });
  },
};

const isPodChoice = (name: string | null): name is PodChoice =>
  name === 'none' || name === 'runvik' || name === 'strivon' || name === 'newer';

const isFault = (name: string): name is PodFault =>
  ['outOfRange', 'taken', 'interruptedRead', 'silentRead', 'refusedFlash'].includes(name);

/**
 * The pods keep their state when the page is reloaded, so that people can try the app over several days.
 * `?pod=strivon&podFaults=taken,outOfRange&podBattery=12` starts with these settings.
 */
const setUp = () => {
  const remembered = restorePods(pods);
  putInRange(remembered ?? 'runvik');
  const pod = getUrlParameter('pod');
  if (isPodChoice(pod) && pod !== remembered) {
    choosePod(pod);
  }
  window.addEventListener('pagehide', () => rememberPods(pods, chosen));
  for (const fault of (getUrlParameter('podFaults') ?? '').split(',').filter(isFault)) {
    podSimulator.setFault(fault, true);
  }
  const battery = Number(getUrlParameter('podBattery'));
  if (battery > 0) {
    podSimulator.setBattery(battery);
  }
  simulatedPods.delayMs = REALISTIC_DELAY_MS;
  orbaniApi.delayMs = REALISTIC_DELAY_MS;
  globalThis.runvikPodSimulator = podSimulator;
};

setUp();
