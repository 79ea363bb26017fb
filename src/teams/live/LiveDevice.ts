import type { OrbaniReading } from '@/platform/pod/orbaniApi';

/** A pod of the squad, with the figures of all its readings so far. */
export interface LiveDevice extends Partial<Omit<OrbaniReading, 'error'>> {
  id: string;
  /** The same as `name`. */
  tagName?: string;
  /** When `timestamp` last changed, by the phone's clock. The device's own clock, in `timestamp`, may be wrong. */
  seenAt?: number;
  turnOnTime: string;
  /** The `timestamp` of the first reading. */
  startingTimeStamp?: string;
  distance: number;
  highSpeedDistance: number;
  timeInRedZone: number;
  playerLoad: number;
  acceleration: number;
  deceleration: number;
  velocityEfforts: number;
  heartRate: number;
  /** The highest speed of all readings. */
  maxSpeed: number;
  maxHeartRate: number;
  /** This and the starting values below stay 0, because no reading contains them. */
  distancePerMinute: number;
  startingDistance: number;
  startingHighSpeedDistance: number;
  startingTimeInRedZone: number;
  startingPlayerLoad: number;
  startingAcceleration: number;
  startingDeceleration: number;
  startingVelocityEfforts: number;
}

export type LiveDevices = Readonly<Record<string, LiveDevice>>;

export type DeviceReadings = Readonly<Record<string, OrbaniReading>>;
