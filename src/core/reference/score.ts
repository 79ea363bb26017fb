interface Score {
  ourGoals?: number;
  theirGoals?: number;
}

/** A score such as "2 - 1". Empty if either side's goals were never entered: the server then sends -1. */
export const scoreOf = ({ ourGoals = -1, theirGoals = -1 }: Score) =>
  ourGoals >= 0 && theirGoals >= 0 ? `${ourGoals} - ${theirGoals}` : '';

/** The score without spaces, for narrow places: "2-1". */
export const shortScoreOf = (score: Score) => scoreOf(score).replaceAll(' ', '');
