import { SimulatedNewerPods } from '@/platform/pod/simulator/SimulatedNewerPods';

/** The newer pods of browsers and tests. At first none is in range. */
export const orbaniApi = new SimulatedNewerPods();
