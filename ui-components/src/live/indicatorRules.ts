import type { IconName } from 'ui-components/images/Icon';
import { IndicatorStatus } from './CircleStatusIndicator';

/** A device is active if its last signal is less than `ACTIVE_S` seconds old, and inactive after `INACTIVE_S`. */
const ACTIVE_S = 30;
const INACTIVE_S = 60;

/** Between active and inactive, or if it has not been seen yet, a device is pending. */
export const seenStatus = (secondsSinceSeen: number | undefined) => {
  if (secondsSinceSeen === undefined) return IndicatorStatus.Pending;
  if (secondsSinceSeen < ACTIVE_S) return IndicatorStatus.Active;
  return secondsSinceSeen > INACTIVE_S ? IndicatorStatus.Inactive : IndicatorStatus.Pending;
};

type Step = readonly [above: number, icon: IconName];

/** The icon for each battery level, in percent. "quarter-full" shows three quarters, and "quarter-empty" one. */
const BATTERY_STEPS: readonly Step[] = [
  [75, 'battery-full'],
  [50, 'battery-quarter-full'],
  [25, 'battery-half'],
  [5, 'battery-quarter-empty'],
];

/** The icon for each signal strength, in dBm. */
const SIGNAL_STEPS: readonly Step[] = [
  [-30, 'signal-full'],
  [-67, 'signal-high'],
  [-70, 'signal-medium'],
  [-80, 'signal-low'],
];

/** Returns the icon of the first step that the value exceeds. */
const iconAt = (steps: readonly Step[], value: number | undefined) =>
  steps.find(([above]) => value !== undefined && value > above)?.[1];

export const batteryIcon = (level: number | undefined): IconName =>
  iconAt(BATTERY_STEPS, level) ?? 'battery-empty';

export const signalIcon = (strength: number | undefined, secondsSinceSeen: number | undefined): IconName => {
  const isGone = seenStatus(secondsSinceSeen) === IndicatorStatus.Inactive;
  return (isGone ? undefined : iconAt(SIGNAL_STEPS, strength)) ?? 'signal-none';
};
