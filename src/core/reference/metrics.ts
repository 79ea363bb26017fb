import type { TranslationKey } from '@/i18n/tables/en';
import { translate } from '@/i18n/translate';
import type { MetricEntry, UnitTable } from './UnitTable';

export type MetricKey = 'distance' | 'topSpeed' | 'powerPlays' | 'sprintDistance';

interface Metric {
  /** The server's name for the metric. */
  Key: MetricKey;
  /** The server's name for the metric's value per minute, if it has one. */
  PerMinuteKey?: string;
  /** The metric's English name. */
  DisplayName: string;
  DefaultUnit: string;
  /** The short name, for lists and tabs. */
  label: TranslationKey;
  heading: TranslationKey;
  /** Whether the values of several sessions or players can be added. */
  hasTotal: boolean;
  /** Decimal places of an average. */
  digits: number;
  /** Decimal places of an average in a team's trends. */
  trendDigits: number;
  map: {
    type: 'heatmap' | 'topSpeedMap' | 'powerPlaysMap' | 'zonalMap';
    heading: TranslationKey;
    /** The key of the figure below the map. */
    activityValueKey: string;
  };
}

/** Everything that screens need to know about the main metrics, in the order in which they are shown. */
export const metricDefinitions: Readonly<Record<MetricKey, Metric>> = {
  distance: {
    Key: 'distance',
    PerMinuteKey: 'distancePerMin',
    DisplayName: 'Distance',
    DefaultUnit: 'Km',
    label: 'metrics.distance',
    heading: 'metrics.distance',
    hasTotal: true,
    digits: 2,
    trendDigits: 2,
    map: {
      type: 'heatmap',
      heading: 'basePitchCardView.Heatmap',
      activityValueKey: 'activityDistance',
    },
  },
  topSpeed: {
    Key: 'topSpeed',
    DisplayName: 'Top Speed',
    DefaultUnit: 'm/s',
    label: 'metrics.topSpeed',
    heading: 'metrics.topSpeed',
    hasTotal: false,
    digits: 2,
    trendDigits: 1,
    map: {
      type: 'topSpeedMap',
      heading: 'basePitchCardView.Top Speed Map',
      activityValueKey: 'activityTopSpeed',
    },
  },
  powerPlays: {
    Key: 'powerPlays',
    PerMinuteKey: 'sprintsPerMin',
    DisplayName: 'Power',
    DefaultUnit: 'No.',
    label: 'metrics.powerPlays',
    heading: 'metrics.powerPlays',
    hasTotal: true,
    digits: 0,
    trendDigits: 0,
    map: {
      type: 'powerPlaysMap',
      heading: 'basePitchCardView.Power Map',
      activityValueKey: 'activitySprints',
    },
  },
  sprintDistance: {
    Key: 'sprintDistance',
    PerMinuteKey: 'sprintDistancePerMin',
    DisplayName: 'Sprint Dist.',
    DefaultUnit: 'm',
    label: 'metrics.sprintDist',
    heading: 'metrics.sprintDistance',
    hasTotal: true,
    digits: 0,
    trendDigits: 0,
    map: {
      type: 'zonalMap',
      heading: 'basePitchCardView.Activity Map',
      activityValueKey: 'activitySprintDistance',
    },
  },
};

export const mainMetrics = Object.values(metricDefinitions);

/** A record with the same value for each metric, such as one schema for all. */
export const perMetric = <Value>(value: Value) =>
  Object.fromEntries(mainMetrics.map(({ Key }) => [Key, value])) as Record<MetricKey, Value>;

/** The metrics by the names that are used in the code. */
export const MetricTypes = {
  DISTANCE: metricDefinitions.distance,
  TOP_SPEED: metricDefinitions.topSpeed,
  SPEED: { Key: 'speed', DisplayName: 'Speed', DefaultUnit: 'm/s' },
  POWER_PLAYS: metricDefinitions.powerPlays,
  SPRINT_DISTANCE: metricDefinitions.sprintDistance,
  WEIGHT: { Key: 'weightType', DisplayName: 'Weight Type', DefaultUnit: 'kg' },
} as const;

/** Finds a main metric by its key or English label, ignoring case. */
export const getMetricObjectFromKey = (name: string) =>
  mainMetrics.find(({ Key, DisplayName }) =>
    [Key, DisplayName].some((known) => known.toLowerCase() === name.toLowerCase()),
  );

/** The short name, for lists and tabs. A name that is no main metric is returned unchanged, here and below. */
export const getMetricDisplayNameLocalised = (name: string) => {
  const metric = getMetricObjectFromKey(name);
  return metric ? translate(metric.label) : name;
};

/** The full name, for headings. */
export const getMetricUnitHeading = (name: string) => {
  const metric = getMetricObjectFromKey(name);
  return metric ? translate(metric.heading) : name;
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
