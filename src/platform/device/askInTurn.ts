import { oneAtATime } from './oneAtATime';

/** For all questions for a permission: while Android shows one, it answers no other, and may forget the first. */
export const askInTurn = oneAtATime();
