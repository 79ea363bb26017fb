import { type MetricKey, mainMetrics } from '@/core/reference/metrics';
import type { Figures } from './figures';

interface Unit {
  unitId: number;
  unit: string;
  /** The length of one unit in metres, or its speed in metres a second. */
  size: number;
}

const MILE = 1609.344;
const YARD = 0.9144;

/** The units that players can choose from, the default first. */
export const UNITS = {
  distance: [
    { unitId: 1, unit: 'Km', size: 1000 },
    { unitId: 2, unit: 'mi', size: MILE },
  ],
  topSpeed: [
    { unitId: 1, unit: 'm/s', size: 1 },
    { unitId: 2, unit: 'km/h', size: 1 / 3.6 },
    { unitId: 3, unit: 'mph', size: MILE / 3600 },
  ],
  sprintDistance: [
    { unitId: 1, unit: 'm', size: 1 },
    { unitId: 2, unit: 'yd', size: YARD },
  ],
} as const;

export type Units = Readonly<Record<keyof typeof UNITS, Unit>>;

export const DEFAULT_UNITS: Units = {
  distance: UNITS.distance[0],
  topSpeed: UNITS.topSpeed[0],
  sprintDistance: UNITS.sprintDistance[0],
};

export const rounded = (value: number, digits: number) => Number(value.toFixed(digits));

/** Reads one metric from a session's figures, rounded, because the app shows values as it gets them. */
export interface Measure<Name extends string = string> {
  name: Name;
  unit: string;
  digits: number;
  read: (figures: Figures) => number;
}

const measure = <Name extends string>(
  name: Name,
  unit: string,
  digits: number,
  exactValueOf: (figures: Figures) => number,
): Measure<Name> => ({ name, unit, digits, read: (figures) => rounded(exactValueOf(figures), digits) });

const NO_UNIT = { unit: '', size: 1 };

/** The main metrics in these units, in the order in which the app shows them. */
export const measuresIn = (units: Partial<Record<MetricKey, Unit>>) =>
  mainMetrics.map(({ Key, digits }) => {
    const { unit, size } = units[Key] ?? NO_UNIT;
    return measure(Key, unit, digits, (figures) => figures[Key] / size);
  });

const perMinute = (value: number, { seconds }: Figures) => (seconds === 0 ? 0 : (value * 60) / seconds);

export const measuresPerMinuteIn = ({ distance, sprintDistance }: Units): Measure[] => {
  const [unit, size] = distance.size === MILE ? ['yd/min', YARD] : ['m/min', 1];
  const sprintUnit = `${sprintDistance.unit}/min`;
  return [
    measure('distancePerMin', unit, 1, (figures) => perMinute(figures.distance / size, figures)),
    measure('sprintsPerMin', '', 2, (figures) => perMinute(figures.powerPlays, figures)),
    measure('sprintDistancePerMin', sprintUnit, 1, (figures) =>
      perMinute(figures.sprintDistance / sprintDistance.size, figures),
    ),
  ];
};

export const bestOf = (values: readonly number[]) => Math.max(0, ...values);

export const averageOf = (values: readonly number[], digits: number) =>
  values.length === 0 ? 0 : rounded(values.reduce((sum, value) => sum + value, 0) / values.length, digits);
