import type { Squads } from '@/calendar/squadsOfDay';

/** Changes of plan by day key: the new plan of each changed squad. */
export type Plans = Record<number, Squads>;

/** Removes from `plans` what `removed` contains too, unless `shouldRemove` returns false for it. */
export const removePlans = (
  plans: Plans,
  removed: Plans,
  shouldRemove = (_now: number[], _then: number[]) => true,
) => {
  for (const [key, squads] of Object.entries(removed)) {
    const day = Number(key);
    const kept = Object.entries(plans[day] ?? {}).filter(([squadId, types]) => {
      const then = squads[Number(squadId)];
      return !then || !shouldRemove(types, then);
    });
    if (kept.length > 0) {
      plans[day] = Object.fromEntries(kept);
    } else {
      delete plans[day];
    }
  }
};

/** For `shouldRemove` above: a choice that was changed after it was sent still has to be saved. */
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
