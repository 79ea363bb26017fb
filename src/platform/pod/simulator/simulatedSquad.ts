import { newerPod, type SimulatedNewerPod } from './SimulatedNewerPods';

/** The serials of a squad's pods, as the server writes them. */
export const squadSerials = [
  'ORB-802',
  'ORB-805',
  'ORB-807',
  'ORB-811',
  'ORB-814',
  'ORB-816',
  'ORB-819',
  'ORB-823',
  'ORB-828',
  'ORB-830',
  'ORB-834',
  'ORB-841',
  'ORB-846',
  'ORB-852',
] as const;

const WARM_UP_MS = 14 * 60_000;

/** The pods of players who have just warmed up. */
export const simulatedSquad = (now: number): SimulatedNewerPod[] =>
  squadSerials.map((serial, index) =>
    newerPod({
      id: `C4:7F:51:0B:00:${String(10 + index)}`,
      // The pods themselves write zeros after the dash.
      name: serial.replace('-', '-00'),
      rssi: -52 - ((index * 7) % 31),
      battery: 96 - ((index * 17) % 58),
      sessions: [],
      runner: {
        startedAt: now - WARM_UP_MS - index * 4000,
        speed: 1.25 + ((index * 5) % 14) / 18,
        sharpness: ((index * 9) % 14) / 13,
      },
    }),
  );
