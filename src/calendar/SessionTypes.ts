/** The types of a day's sessions in the calendar. The record of a session uses only the first two. */
export const SessionTypes = { training: 0, game: 1, plannedTraining: 2, plannedGame: 3 } as const;
export type PlannedType = typeof SessionTypes.plannedTraining | typeof SessionTypes.plannedGame;

export const isGame = ({ sessionType }: { sessionType?: number }) => sessionType === SessionTypes.game;

/** Stands for the user's own calendar where a squad's id is expected. */
export const PERSONAL_SQUAD_ID = -2;
