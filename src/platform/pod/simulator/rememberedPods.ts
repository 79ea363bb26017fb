import * as v from 'valibot';
import type { SimulatedNewerPod } from './SimulatedNewerPods';
import type { SimulatedPod } from './SimulatedPods';
import { type PodChoice, podChoices } from './simulatorChoices';

/** All simulated pods of a browser, also those that the user has not chosen. */
interface Pods {
  runvik: SimulatedPod;
  strivon: SimulatedPod;
  newer: SimulatedNewerPod;
}

const KEY = 'simulatedPods';

const ClassicState = v.object({
  mode: v.number(),
  battery: v.number(),
  firmware: v.string(),
  recordings: v.array(
    v.object({
      sessionNumber: v.number(),
      startedAt: v.number(),
      size: v.number(),
      // The number is infinite for a session that stays empty, and JSON replaces infinity with null.
      emptyAnswers: v.fallback(v.number(), Number.POSITIVE_INFINITY),
    }),
  ),
  isOn: v.boolean(),
  isInFlightMode: v.boolean(),
});

const NewerState = v.object({
  battery: v.number(),
  sessions: v.array(v.object({ index: v.number(), createTime: v.number(), duration: v.number() })),
  isOn: v.boolean(),
});

/** The state of the pods that a reload restores. Simulated faults are left out, so that a reload ends them. */
const Remembered = v.pipe(
  v.string(),
  v.parseJson(),
  v.object({
    chosen: v.picklist(podChoices),
    runvik: ClassicState,
    strivon: ClassicState,
    newer: NewerState,
  }),
);

/** Restores the state that the pods had before the page was reloaded. Returns the pod that was chosen. */
export const restorePods = ({ runvik, strivon, newer }: Pods): PodChoice | null => {
  const { success, output } = v.safeParse(Remembered, localStorage.getItem(KEY));
  if (!success) {
    return null;
  }
  Object.assign(runvik, output.runvik);
  Object.assign(strivon, output.strivon);
  Object.assign(newer, output.newer);
  return output.chosen;
};

export const rememberPods = (pods: Pods, chosen: PodChoice) =>
  localStorage.setItem(KEY, JSON.stringify({ chosen, ...pods }));
