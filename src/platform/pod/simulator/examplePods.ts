import { RawPodMode, type SimulatedPod, type SimulatedRecording } from './SimulatedPods';

const HOUR_MS = 3_600_000;
const DAY_MS = 24 * HOUR_MS;
const BYTES_PER_MINUTE = 35_000;

export const recording = (sessionNumber: number, startedAt: number, minutes: number): SimulatedRecording => ({
  sessionNumber,
  startedAt,
  size: minutes * BYTES_PER_MINUTE,
  emptyAnswers: minutes === 0 ? Number.POSITIVE_INFINITY : 0,
});

/** Sessions of four evenings. The second is a match. The third is empty: the pod was switched on by mistake. */
const recordings = (firstNumber: number, now: number) => {
  const evening = (daysAgo: number) => now - (now % DAY_MS) - daysAgo * DAY_MS + 18 * HOUR_MS;
  return [
    recording(firstNumber, evening(6), 75),
    recording(firstNumber + 1, evening(4), 115),
    recording(firstNumber + 2, evening(3), 0),
    recording(firstNumber + 3, evening(1), 62),
  ];
};

const common = { isOn: true, isInFlightMode: false, lights: 'off' as const };

export const ownBrandPod = (now: number): SimulatedPod => ({
  ...common,
  uuid: 'b7a1c5e0-5d1f-4c8e-9a53-0f2f6f1e4101',
  localName: 'RUNVIK-4101',
  deviceType: 2,
  mode: RawPodMode.Charging,
  battery: 84,
  firmware: 'X1.23 build 7',
  recordings: recordings(7, now),
  faults: new Set(),
});

export const earlierBrandPod = (now: number): SimulatedPod => ({
  ...common,
  uuid: '3c9d2a44-71be-4f0b-8f6e-2d90c1aa2210',
  localName: 'TAV-POD-2210',
  deviceType: null,
  mode: RawPodMode.Standby,
  battery: 61,
  firmware: '2.08',
  recordings: recordings(1, now),
  faults: new Set(),
});
