import { getUrlParameter } from '@/platform/device/getUrlParameter';
import { orbaniApi as newerPods } from '@/platform/memory/orbaniApi';
import { simulatedPods as classicPods } from '@/platform/memory/podModule';
import { earlierBrandPod, ownBrandPod, recording } from './examplePods';
import type { PodSimulator } from './podSimulator';
import { rememberPods, restorePods } from './rememberedPods';
import { newerPod } from './SimulatedNewerPods';
import { type PodFault, RawPodMode } from './SimulatedPods';
import { simulatedSquad } from './simulatedSquad';
import { type PodChoice, type PodPlace, podChoices, podPlaces } from './simulatorChoices';

declare global {
  /** For the browser's console. For example, `runvikPodSimulator.choosePod('strivon')` chooses another pod. */
  var runvikPodSimulator: PodSimulator | undefined;
}

/** How long a command takes, in milliseconds. Reading a session then takes about two seconds. */
const REALISTIC_DELAY_MS = 80;
const MINUTE_MS = 60_000;

/** The pods to choose from: classic pods of two brands, and a newer one. */
const pods = { runvik: ownBrandPod(Date.now()), strivon: earlierBrandPod(Date.now()), newer: newerPod() };

const squad = simulatedSquad(Date.now());

let chosen: PodChoice = 'none';

const putInRange = (choice: PodChoice) => {
  chosen = choice;
  classicPods.pods = choice === 'runvik' || choice === 'strivon' ? [pods[choice]] : [];
  newerPods.pods = choice === 'newer' ? [pods.newer] : [];
};

const choosePod = (choice: PodChoice) => {
  putInRange(choice);
  for (const pod of classicPods.pods) {
    Object.assign(pod, { isOn: true, isInFlightMode: false });
  }
  for (const pod of newerPods.pods) {
    pod.isOn = true;
  }
};

const MODES: Record<PodPlace, number> = {
  dock: RawPodMode.Charging,
  bag: RawPodMode.Standby,
  vest: RawPodMode.Active,
};

const placeOf = (mode: number | undefined) => podPlaces.find((place) => MODES[place] === mode) ?? 'bag';

/** For each fault of newer pods that can be chosen here, its name as a `PodFault`. */
const NEWER_POD_FAULTS = { interrupted: 'interruptedRead', silent: 'silentRead' } as const;

const getNewerPodFaults = () => {
  const { transferFault } = newerPods;
  return transferFault === 'interrupted' || transferFault === 'silent'
    ? [NEWER_POD_FAULTS[transferFault]]
    : [];
};

const setNewerPodFault = (fault: PodFault, isOn: boolean) => {
  const transferFault = fault === 'silentRead' ? 'silent' : 'interrupted';
  newerPods.transferFault = isOn ? transferFault : null;
};

export const podSimulator: PodSimulator = {
  getState: () => {
    const [classicPod] = classicPods.pods;
    const pod = classicPod ?? newerPods.pods[0];
    return {
      pod: chosen,
      isOn: pod?.isOn ?? false,
      place: placeOf(classicPod?.mode),
      battery: pod?.battery ?? 0,
      sessions: (classicPod?.recordings ?? newerPods.pods[0]?.sessions ?? []).length,
      faults: classicPod ? [...classicPod.faults] : getNewerPodFaults(),
    };
  },
  choosePod,
  moveTo: (place) => {
    for (const pod of classicPods.pods) {
      // Putting the pod into a dock or a vest ends its flight mode.
      Object.assign(pod, { mode: MODES[place], isInFlightMode: place === 'bag' && pod.isInFlightMode });
    }
  },
  setFault: (fault, isOn) => {
    for (const { faults } of classicPods.pods) {
      isOn ? faults.add(fault) : faults.delete(fault);
    }
    if (chosen === 'newer') {
      setNewerPodFault(fault, isOn);
    }
  },
  setBattery: (battery) => {
    for (const pod of [...classicPods.pods, ...newerPods.pods]) {
      pod.battery = battery;
    }
  },
  addSession: (minutes) => {
    for (const { recordings } of classicPods.pods) {
      const sessionNumber = Math.max(0, ...recordings.map((session) => session.sessionNumber)) + 1;
      recordings.push(recording(sessionNumber, Date.now() - minutes * MINUTE_MS, minutes));
    }
  },
  switchBluetooth: (isOn) => {
    classicPods.switchAdapter(isOn);
    newerPods.isBluetoothOn = isOn;
  },
  setSquadInRange: (isInRange) => {
    const others = newerPods.pods.filter((pod) => !squad.includes(pod));
    newerPods.pods = isInRange ? [...others, ...squad] : others;
  },
  setSquadPodSilent: (index, isSilent) => {
    Object.assign(squad[index] ?? {}, { isSilent });
  },
};

const isPodChoice = (name: string | null): name is PodChoice => podChoices.some((choice) => choice === name);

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
  classicPods.delayMs = REALISTIC_DELAY_MS;
  newerPods.delayMs = REALISTIC_DELAY_MS;
  globalThis.runvikPodSimulator = podSimulator;
};

setUp();
