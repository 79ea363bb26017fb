import { SimulatedNewerPods } from '@/platform/pod/simulator/SimulatedNewerPods';

/** The newer pods of tests, which put into range what they need. */
export const orbaniApi = new SimulatedNewerPods();
