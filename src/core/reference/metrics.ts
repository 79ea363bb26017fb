import type { TranslationKey } from '@/i18n/tables/en';
import { translate } from '@/i18n/translate';
import type { MetricEntry, UnitTable } from './UnitTable';

/** All metrics. `Key` is the server's name for a metric; the labels are English. */
export const MetricTypes = {
  DISTANCE: {
    Key: 'distance',
    PerMinuteKey: 'distancePerMin',
    DisplayName: 'Distance',
    DefaultUnit: 'Km',
  },
  TOP_SPEED: { Key: 'topSpeed', DisplayName: 'Top Speed', DefaultUnit: 'm/s' },
  SPEED: { Key: 'speed', DisplayName: 'Speed', DefaultUnit: 'm/s' },
  POWER_PLAYS: {
    Key: 'powerPlays',
    PerMinuteKey: 'sprintsPerMin',
    DisplayName: 'Power',
    DefaultUnit: 'No.',
  },
  SPRINT_DISTANCE: {
    Key: 'sprintDistance',
    PerMinuteKey: 'sprintDistancePerMin',
    DisplayName: 'Sprint Dist.',
    DefaultUnit: 'm',
  },
  WEIGHT: { Key: 'weightType', DisplayName: 'Weight Type', DefaultUnit: 'kg' },
} as const;

const { DISTANCE, TOP_SPEED, POWER_PLAYS, SPRINT_DISTANCE } = MetricTypes;

/** The four main metrics, in the order in which they are shown. */
export const mainMetrics = [DISTANCE, TOP_SPEED, POWER_PLAYS, SPRINT_DISTANCE] as const;
type MainMetric = (typeof mainMetrics)[number];
export type MetricKey = MainMetric['Key'];

const LABELS: Record<MetricKey, { short: TranslationKey; long: TranslationKey }> = {
  distance: { short: 'metrics.distance', long: 'metrics.distance' },
  topSpeed: { short: 'metrics.topSpeed', long: 'metrics.topSpeed' },
  powerPlays: { short: 'metrics.powerPlays', long: 'metrics.powerPlays' },
  sprintDistance: { short: 'metrics.sprintDist', long: 'metrics.sprintDistance' },
};

/** Finds a main metric by its key or English label, ignoring case. */
export const getMetricObjectFromKey = (name: string): MainMetric | undefined =>
  mainMetrics.find(({ Key, DisplayName }) =>
    [Key, DisplayName].some((known) => known.toLowerCase() === name.toLowerCase()),
  );

/** For lists and tabs, where room is short. What is no main metric comes back as it is, here and below. */
export const getMetricDisplayNameLocalised = (name: string) => {
  const metric = getMetricObjectFromKey(name);
  return metric ? translate(LABELS[metric.Key].short) : name;
};

/** For headings. */
export const getMetricUnitHeading = (name: string) => {
  const metric = getMetricObjectFromKey(name);
  return metric ? translate(LABELS[metric.Key].long) : name;
};

export const getMetricInfoModalHeadingFromKey = (name: string) =>
  getMetricObjectFromKey(name) ? `${getMetricUnitHeading(name)} ${translate('common.explained')}` : name;

/** The English label, whatever the app's language. */
export const getMetricFromKey = (name: string) =>
  getMetricObjectFromKey(name)?.DisplayName.replace('.', '') ?? name;

type Entries = readonly MetricEntry[] | undefined;

const entryOf = (entries: Entries, key: MetricKey) => entries?.find(({ metric }) => metric === key);

/** The entry's own unit, else the one that the user has chosen for this metric. */
export const getMetricUnit = (entries: Entries, key: MetricKey, userUnits: UnitTable) =>
  entryOf(entries, key)?.unit || userUnits[key]?.[0]?.unit || '';

export const getMetricValue = (entries: Entries, key: MetricKey) => entryOf(entries, key)?.data;
