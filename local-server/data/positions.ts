import { RUGBY_LEAGUE, RUGBY_UNION, TENNIS } from './sports';

export const positions = [
  { positionId: 1, position: 'Defence' },
  { positionId: 2, position: 'Midfield' },
  { positionId: 3, position: 'Attack' },
  { positionId: 4, position: 'Goalkeeper' },
  { positionId: 5, position: 'Forward' },
  { positionId: 6, position: 'Back' },
];

/**
 * Each sub-position's id, its position's id and its name, then its place in a drawn formation, as shares of the
 * pitch's width and length.
 */
const SOCCER_SUB_POSITIONS = [
  [1, 4, 'Goalkeeper', 0.5, 0.92],
  [2, 1, 'Right Back', 0.86, 0.72],
  [3, 1, 'Centre Back', 0.5, 0.78],
  [4, 1, 'Left Back', 0.14, 0.72],
  [5, 1, 'Wing Back', 0.9, 0.6],
  [6, 2, 'Defensive Midfield', 0.5, 0.62],
  [7, 2, 'Central Midfield', 0.5, 0.5],
  [8, 2, 'Right Midfield', 0.84, 0.46],
  [9, 2, 'Left Midfield', 0.16, 0.46],
  [10, 2, 'Attacking Midfield', 0.5, 0.36],
  [11, 3, 'Right Wing', 0.84, 0.22],
  [12, 3, 'Left Wing', 0.16, 0.22],
  [13, 3, 'Striker', 0.5, 0.12],
  [14, 2, 'Coach', 0.94, 0.96],
] as const;

export const formation = SOCCER_SUB_POSITIONS.map(([subPositionId, positionId, subPosition, x, y]) => ({
  subPositionId,
  positionId,
  subPosition,
  x,
  y,
}));

const soccerSubPositions = formation.map(({ x: _x, y: _y, ...subPosition }) => subPosition);

/** Rugby's sub-positions in the order of shirt numbers, forwards first. Their ids follow soccer's. */
const rugbySubPositions = [
  'Loosehead Prop',
  'Hooker',
  'Tighthead Prop',
  'Lock',
  'Flanker',
  'Number Eight',
  'Scrum Half',
  'Fly Half',
  'Centre',
  'Wing',
  'Full Back',
].map((subPosition, index) => ({
  subPositionId: soccerSubPositions.length + 1 + index,
  positionId: index < 6 ? 5 : 6,
  subPosition,
}));

/** The sub-positions of all sports. */
export const subPositions = [...soccerSubPositions, ...rugbySubPositions];

/** Tennis has no sub-positions. All other sports except rugby use soccer's. */
export const subPositionsOf = (sportId: number) => {
  switch (sportId) {
    case RUGBY_UNION:
    case RUGBY_LEAGUE:
      return rugbySubPositions;
    case TENNIS:
      return [];
    default:
      return soccerSubPositions;
  }
};
