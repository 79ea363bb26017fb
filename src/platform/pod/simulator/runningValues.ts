/** Somebody who wears a simulated pod and runs. */
export interface Runner {
  /** When the pod was switched on, in milliseconds. */
  startedAt: number;
  /** On average, in metres a second. */
  speed: number;
  /** From 0 to 1: how much of the running is sprints and turns. */
  sharpness: number;
}

const twoDigits = (count: number) => String(count).padStart(2, '0');

/** As the pods write it: "2025-10-18 18:15:00" by the local clock. */
const podTime = (ms: number) => {
  const date = new Date(ms);
  const day = [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(twoDigits).join('-');
  return `${day} ${[date.getHours(), date.getMinutes(), date.getSeconds()].map(twoDigits).join(':')}`;
};

/** A pod's live values during a session. Sums never get smaller. */
export const runningValues = ({ startedAt, speed, sharpness }: Runner, now: number) => {
  const seconds = Math.max(0, (now - startedAt) / 1000);
  // Phases of rest and of effort, a minute and a half each round; nobody runs backwards in between.
  const phase = (2 * Math.PI * seconds) / 90 + 9 * sharpness;
  const distance =
    speed * (seconds + (90 / (2 * Math.PI)) * 0.8 * (Math.sin(phase) - Math.sin(9 * sharpness)));
  const effort = 0.5 + 0.5 * Math.cos(phase);
  return {
    timestamp: podTime(now),
    turnOnTime: podTime(startedAt),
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
