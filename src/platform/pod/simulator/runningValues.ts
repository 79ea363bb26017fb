/** Somebody who wears a simulated pod and runs. */
export interface Runner {
  /** When the pod was switched on, in milliseconds. */
  startedAt: number;
  /** The average speed in metres per second. */
  speed: number;
  /** From 0 to 1: how much of the running is sprints and turns. */
  sharpness: number;
}

const twoDigits = (count: number) => String(count).padStart(2, '0');

/** Returns a time as the pods write it: "2025-10-18 18:15:00" in local time. */
const timestampOf = (ms: number) => {
  const date = new Date(ms);
  const day = [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(twoDigits).join('-');
  return `${day} ${[date.getHours(), date.getMinutes(), date.getSeconds()].map(twoDigits).join(':')}`;
};

/** The players speed up and slow down again in this time, in seconds. */
const CYCLE_S = 90;
/** The greatest change of speed, as a share of the average. Below 1, so that nobody ever stops. */
const SPEED_CHANGE = 0.8;

/** Returns a pod's live values during a session. Totals such as the distance never get smaller. */
export const runningValues = ({ startedAt, speed, sharpness }: Runner, now: number) => {
  const seconds = Math.max(0, (now - startedAt) / 1000);
  // Each player starts at another point of the cycle.
  const startPhase = 9 * sharpness;
  const phase = (2 * Math.PI * seconds) / CYCLE_S + startPhase;
  // At each moment, the speed is `speed * (1 + SPEED_CHANGE * cos(phase))`. This is the sum since the start.
  const distance =
    speed * (seconds + (CYCLE_S / (2 * Math.PI)) * SPEED_CHANGE * (Math.sin(phase) - Math.sin(startPhase)));
  /** From 0 at the lowest speed to 1 at the highest. */
  const effort = 0.5 + 0.5 * Math.cos(phase);
  // The numbers below only have to be plausible for football.
  return {
    timestamp: timestampOf(now),
    turnOnTime: timestampOf(startedAt),
    gpsEnabled: true,
    distance: Math.round(distance),
    highSpeedDistance: Math.round((0.04 + 0.09 * sharpness) * distance),
    velocityEfforts: Math.floor(((0.4 + sharpness) * distance) / 110),
    acceleration: Math.floor(((0.5 + sharpness) * distance) / 95),
    deceleration: Math.floor(((0.4 + sharpness) * distance) / 105),
    maxSpeed: Number((5.4 + 3.2 * sharpness + Math.min(seconds / 3000, 0.6)).toFixed(1)),
    playerLoad: Math.round(distance / 11),
    timeInRedZone: Math.floor((sharpness * seconds) / 240),
    heartRate: Math.round(122 + 48 * effort + 12 * sharpness),
    maxHeartRate: Math.round(178 + 12 * sharpness),
  };
};
