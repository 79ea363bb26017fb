import { PERSONAL_SQUAD_ID } from './SessionTypes';

/** The kinds of sessions of one day, by squad. A squad with an empty list has nothing on that day. */
export type Squads = Record<number, number[]>;

/** Whether the user's own calendar has a session of this kind. `hasAny` also looks at the squads in it. */
export const hasOwn = (squads: Squads, type: number) => squads[PERSONAL_SQUAD_ID]?.includes(type) ?? false;
export const hasAny = (squads: Squads, type: number) =>
  Object.values(squads).some((types) => types.includes(type));
