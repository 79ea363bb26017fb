import { subPositions } from '../data/positions';
import { RUGBY_UNION } from '../data/sports';
import { teammates } from '../data/teammates';
import { between, oneOf, seededRandom } from './recording/random';
import type { RunningStyle } from './recording/speeds';

/** A player's abilities, which shape their recordings whatever the profile says. */
export interface Athlete {
  playerId: number;
  name: string;
  isWoman: boolean;
  subPositionId: number;
  /** In m/s. */
  topSpeed: number;
  /** 1 for an amateur in good shape. */
  fitness: number;
  /** The birthday as a wall-clock time in milliseconds. */
  bornAt: number;
  country: string;
  /** Soccer unless given. */
  sportId?: number;
}

const KNOWN: readonly Athlete[] = [
  {
    playerId: 5101,
    name: 'Mara Lindqvist',
    isWoman: true,
    subPositionId: 7,
    topSpeed: 7.5,
    fitness: 1,
    bornAt: Date.UTC(1999, 2, 14),
    country: 'Ireland',
  },
  {
    playerId: 5103,
    name: 'Club Counter',
    isWoman: false,
    subPositionId: 13,
    topSpeed: 8.2,
    fitness: 1,
    bornAt: Date.UTC(1997, 6, 2),
    country: 'Ireland',
  },
  {
    playerId: 5104,
    name: 'Alex Demo',
    isWoman: false,
    subPositionId: 11,
    topSpeed: 8.3,
    fitness: 1,
    bornAt: Date.UTC(2001, 10, 21),
    country: 'England',
  },
  {
    playerId: 5106,
    name: 'Sami Rautio',
    isWoman: false,
    subPositionId: 9,
    topSpeed: 8.1,
    fitness: 1.02,
    bornAt: Date.UTC(2002, 4, 8),
    country: 'Ireland',
  },
  {
    playerId: 5107,
    name: 'Kit Calloway',
    isWoman: false,
    subPositionId: 13,
    topSpeed: 6.4,
    fitness: 0.86,
    // The account of a child, who always stays twelve.
    bornAt: Date.UTC(new Date().getUTCFullYear() - 12, 0, 1),
    country: 'Ireland',
  },
  {
    playerId: 5108,
    name: 'Gwen Pryce',
    isWoman: true,
    subPositionId: subPositions.find(({ subPosition }) => subPosition === 'Fly Half')?.subPositionId ?? 0,
    topSpeed: 7.7,
    fitness: 1.01,
    bornAt: Date.UTC(1998, 8, 19),
    country: 'England',
    sportId: RUGBY_UNION,
  },
  ...teammates.map(({ playerId, firstName, lastName, subPositionId, bornAt }) => {
    const random = seededRandom(playerId);
    return {
      playerId,
      name: `${firstName} ${lastName}`,
      isWoman: true,
      subPositionId,
      topSpeed: between(random, 6.9, 8.1),
      fitness: between(random, 0.88, 1.08),
      bornAt,
      country: 'Ireland',
    };
  }),
];

/** Players with past sessions. All others start with none. */
export const hasSeason = (playerId: number) => KNOWN.some((athlete) => athlete.playerId === playerId);

const FIRST_NAMES = {
  women: [
    'Aoife',
    'Carla',
    'Elin',
    'Freya',
    'Hanna',
    'Ines',
    'Jana',
    'Leila',
    'Nora',
    'Olivia',
    'Saskia',
    'Zoe',
  ],
  men: [
    'Adam',
    'Bruno',
    'Ciaran',
    'Dario',
    'Emil',
    'Femi',
    'Henrik',
    'Jonas',
    'Luca',
    'Mateo',
    'Owen',
    'Yusuf',
  ],
} as const;
const LAST_NAMES = [
  'Adler',
  'Byrne',
  'Costa',
  'Diallo',
  'Eriksen',
  'Fischer',
  'Garcia',
  'Hughes',
  'Ito',
  'Jansen',
  'Kelly',
  'Moreau',
  'Novak',
  'Okoro',
  'Rossi',
  'Walsh',
] as const;

export const COUNTRIES = ['Ireland', 'England', 'Germany', 'Spain'] as const;

/** The ids of all sub-positions except the goalkeeper's and the coach's. */
const OUTFIELD = [2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13] as const;

/** Makes up an athlete, always the same one for the same id. */
const makeUpAthlete = (playerId: number): Athlete => {
  const random = seededRandom(playerId);
  const isWoman = random() < 0.5;
  return {
    playerId,
    name: `${oneOf(random, FIRST_NAMES[isWoman ? 'women' : 'men'])} ${oneOf(random, LAST_NAMES)}`,
    isWoman,
    subPositionId: oneOf(random, OUTFIELD),
    topSpeed: between(random, 7.6, 8.8) - (isWoman ? 0.7 : 0),
    fitness: between(random, 0.88, 1.08),
    bornAt: Date.UTC(1990 + Math.floor(random() * 18), Math.floor(random() * 12), 1),
    country: oneOf(random, COUNTRIES),
  };
};

/** Every player has a professional counterpart, whose id is this much higher. */
const FIRST_PROFESSIONAL = 10_000_000;

export const professionalOf = (playerId: number) => FIRST_PROFESSIONAL + playerId;

const amateurOf = (playerId: number) =>
  KNOWN.find((athlete) => athlete.playerId === playerId) ?? makeUpAthlete(playerId);

export const athleteOf = (playerId: number): Athlete => {
  if (playerId < FIRST_PROFESSIONAL) {
    return amateurOf(playerId);
  }
  const { isWoman, subPositionId, topSpeed } = amateurOf(playerId - FIRST_PROFESSIONAL);
  return { ...makeUpAthlete(playerId), isWoman, subPositionId, topSpeed: topSpeed + 0.7, fitness: 1.14 };
};

/** The made-up players with whom leaderboards compare the app's users. */
export const RIVALS: readonly number[] = Array.from({ length: 300 }, (_, index) => 60_001 + index);

type Running = readonly [mobility: number, sprints: number];

const CENTRE_BACK: Running = [0.33, 20];
const FULL_BACK: Running = [0.4, 28];
const MIDFIELD: Running = [0.45, 24];
const WING: Running = [0.41, 37];
const STRIKER: Running = [0.33, 33];
const KEEPER: Running = [0.12, 4];

/** How players run, in the order of sub-position ids: from goalkeeper to coach. */
const RUNNING = [
  KEEPER,
  FULL_BACK,
  CENTRE_BACK,
  FULL_BACK,
  FULL_BACK,
  MIDFIELD,
  MIDFIELD,
  WING,
  WING,
  MIDFIELD,
  WING,
  WING,
  STRIKER,
  KEEPER,
];

/** A player's form changes over the months, and a little from day to day. */
export const runningStyleOn = (athlete: Athlete, day: number): RunningStyle => {
  const { playerId, subPositionId, isWoman, topSpeed, fitness } = athlete;
  const [mobility, sprints] = RUNNING[subPositionId - 1] ?? MIDFIELD;
  const form = 0.99 + 0.03 * Math.sin(day / 29 + playerId) + 0.02 * seededRandom(playerId, day, 1)();
  return {
    mobility: mobility * fitness * form,
    sprints: sprints * fitness * (isWoman ? 0.68 : 1),
    topSpeed: topSpeed * form,
  };
};
