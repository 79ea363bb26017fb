import type { TypesBySquad } from '@/calendar/typesBySquad';

/** Changes to the schedule: for each day key, the new plan of each squad that has changed. */
export type Plans = Record<number, TypesBySquad>;

/** Removes the entries of `removed` from `plans`, except those for which `shouldRemove` returns false. */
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

/** For `shouldRemove` above: a day that was changed again after a save began still has to be saved. */
export const isUnchanged = (now: number[], then: number[]) => now.join() === then.join();

export const addPlans = (plans: Plans, added: Plans) => {
  for (const [day, squads] of Object.entries(added)) {
    plans[Number(day)] = { ...plans[Number(day)], ...squads };
  }
};

/** The schedule changes of one squad. */
export const plansOfSquad = (plans: Plans, squadId: number): Plans =>
  Object.fromEntries(
    Object.entries(plans).flatMap(([day, { [squadId]: types }]) =>
      types ? [[day, { [squadId]: types }]] : [],
    ),
  );
