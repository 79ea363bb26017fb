import { PERSONAL_SQUAD_ID } from './SessionTypes';

/** The types of one day's sessions, by squad id. A squad with an empty list has nothing on that day. */
export type TypesBySquad = Record<number, number[]>;

/** Whether the user's own calendar has a session of this type. The sessions of squads don't count. */
export const hasOwnSession = (squads: TypesBySquad, type: number) =>
  squads[PERSONAL_SQUAD_ID]?.includes(type) ?? false;

export const hasAnySession = (squads: TypesBySquad, type: number) =>
  Object.values(squads).some((types) => types.includes(type));
