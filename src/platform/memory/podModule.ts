import type { PodModule } from '@/platform/pod/podModule';
import { SimulatedPods } from '@/platform/pod/simulator/SimulatedPods';

/** The pods of browsers and tests. */
export const simulatedPods = new SimulatedPods();

export const hasPodModule = () => true;

export const openPodModule = (): PodModule | null => simulatedPods;

export const listenToSnapshotErrors = (_listener: (message: unknown) => void) => () => {};
