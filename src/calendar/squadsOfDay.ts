import { PERSONAL_SQUAD_ID } from './SessionTypes';

/** The kinds of sessions of one day, by squad. A squad with an empty list has nothing on that day. */
export type Squads = Record<number, number[]>;

/** Whether the user's own calendar, or any squad in it, has a session of this kind. */
export const hasOwn = (squads: Squads, type: number) => squads[PERSONAL_SQUAD_ID]?.includes(type) ?? false;
export const hasAny = (squads: Squads, type: number) =>
  Object.values(squads).some((types) => types.includes(type));
