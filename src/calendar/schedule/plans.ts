import type { Squads } from '@/calendar/squadsOfDay';

/** Changes of plan by day key: the new plan of each changed squad. */
export type Plans = Record<number, Squads>;

/** Removes from `plans` what `taken` contains too, unless `isGone` returns false for it. */
export const dropPlans = (plans: Plans, taken: Plans, isGone = (_now: number[], _then: number[]) => true) => {
  for (const [key, squads] of Object.entries(taken)) {
    const day = Number(key);
    const kept = Object.entries(plans[day] ?? {}).filter(([squadId, types]) => {
      const then = squads[Number(squadId)];
      return !then || !isGone(types, then);
    });
    if (kept.length > 0) {
      plans[day] = Object.fromEntries(kept);
    } else {
      delete plans[day];
    }
  }
};

/** For `isGone` above: a choice that was changed after it was sent still has to be saved. */
export const isUnchanged = (now: number[], then: number[]) => now.join() === then.join();

export const addPlans = (plans: Plans, added: Plans) => {
  for (const [day, squads] of Object.entries(added)) {
    plans[Number(day)] = { ...plans[Number(day)], ...squads };
  }
};

/** The changes of plan that concern one squad. */
export const plansOfSquad = (plans: Plans, squadId: number): Plans =>
  Object.fromEntries(
    Object.entries(plans).flatMap(([day, { [squadId]: types }]) =>
      types ? [[day, { [squadId]: types }]] : [],
    ),
  );
