import type { TypesBySquad } from '@/calendar/typesBySquad';

/** Changed plans: for each day key, the new plan of each squad whose plan for that day has changed. */
export type Plans = Record<number, TypesBySquad>;

export const isSamePlan = (types: readonly number[], others: readonly number[]) =>
  types.join() === others.join();

export const removePlan = (plans: Plans, day: number, squadId: number) => {
  delete plans[day]?.[squadId];
  if (Object.keys(plans[day] ?? {}).length === 0) {
    delete plans[day];
  }
};

const listPlans = (plans: Plans) =>
  Object.entries(plans).flatMap(([day, squads]) =>
    Object.entries(squads).map(([squadId, types]) => ({ day: Number(day), squadId: Number(squadId), types })),
  );

/** Removes the plans for the days and squads in `removed`, whatever is planned there. */
export const removePlans = (plans: Plans, removed: Plans) => {
  for (const { day, squadId } of listPlans(removed)) {
    removePlan(plans, day, squadId);
  }
};

/** Removes the plans in `removed`, but keeps those that the user has changed again since. */
export const removeUnchangedPlans = (plans: Plans, removed: Plans) => {
  for (const { day, squadId, types } of listPlans(removed)) {
    if (isSamePlan(plans[day]?.[squadId] ?? [], types)) {
      removePlan(plans, day, squadId);
    }
  }
};

export const addPlans = (plans: Plans, added: Plans) => {
  for (const [day, squads] of Object.entries(added)) {
    plans[Number(day)] = { ...plans[Number(day)], ...squads };
  }
};

/** Returns only the plans of one squad. */
export const plansOfSquad = (plans: Plans, squadId: number): Plans =>
  Object.fromEntries(
    Object.entries(plans).flatMap(([day, { [squadId]: types }]) =>
      types ? [[day, { [squadId]: types }]] : [],
    ),
  );
