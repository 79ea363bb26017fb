import { INITIAL_STATE, type K5LiveState, liveDevicesReducer, UPDATE_DEVICE_DATA } from './k5LiveSlice';
import type { DeviceReadings } from './LiveDevice';

const reading = (changes: Partial<DeviceReadings[string]> = {}) => ({
  name: 'ORB-1',
  battery: 80,
  isInDownloadMode: false,
  timestamp: '2025-10-18 18:15:00',
  maxSpeed: 7,
  ...changes,
});

const read = (readings: DeviceReadings, state: K5LiveState = INITIAL_STATE) =>
  liveDevicesReducer(state, UPDATE_DEVICE_DATA(readings));

test('a device is added when it is first read, and keeps the values that a later reading lacks', () => {
  const first = read({
    a: reading({ name: 'A', sessions: { 1: 'first' } }),
    b: reading({ name: 'B', maxHeartRate: 180 }),
  });
  expect(first).toMatchObject({ devicesCount: 2, activeDevices: ['a', 'b'], turnedOffDevices: [] });
  expect(first.devices.a).toMatchObject({
    id: 'a',
    tagName: 'A',
    distance: 0,
    startingTimeStamp: '2025-10-18 18:15:00',
    turnOnTime: '1970-01-01 00:00:00',
  });

  const later = { timestamp: '2025-10-18 18:20:00', maxSpeed: 5, distance: 900, maxHeartRate: undefined };
  const second = read(
    { c: reading(), a: reading({ ...later, name: 'A', sessions: { 1: 'again', 2: 'second' } }) },
    first,
  );
  expect(Object.keys(second.devices)).toEqual(['a', 'b', 'c']);
  expect(second.devices.b).toBe(first.devices.b);
  expect(second.devices.a).toMatchObject({
    distance: 900,
    maxSpeed: 7,
    timestamp: '2025-10-18 18:20:00',
    startingTimeStamp: '2025-10-18 18:15:00',
    sessions: { 1: 'first', 2: 'second' },
  });
  expect(read({ a: reading({ maxSpeed: 9 }) }, second).devices.a?.maxSpeed).toBe(9);
  expect(read({}, second)).toBe(second);
});

test('a device in download mode does not count as active until it leaves that mode', () => {
  const both = read({ a: reading(), b: reading() });
  const busy = read({ a: reading({ isInDownloadMode: true }) }, both);
  expect(busy).toMatchObject({ devicesCount: 2, activeDevices: ['b'] });
  expect(read({ a: reading() }, busy).activeDevices).toEqual(['b', 'a']);

  const turnedOff = { ...both, activeDevices: ['b'], turnedOffDevices: ['a'] };
  expect(read({ a: reading() }, turnedOff)).toMatchObject({
    activeDevices: ['b', 'a'],
    turnedOffDevices: [],
  });
});

test('a device that was switched off and on again starts with new figures', () => {
  const morning = read({ a: reading({ turnOnTime: '2025-10-18 09:00:00', maxSpeed: 9, maxHeartRate: 190 }) });
  const evening = { a: reading({ turnOnTime: '2025-10-18 18:00:00', maxSpeed: 5 }) };
  expect(read(evening, morning).devices.a).toMatchObject({ maxSpeed: 5, maxHeartRate: 0 });
  expect(read({ a: reading({ maxSpeed: 4 }) }, morning).devices.a).toMatchObject({ maxSpeed: 9 });
});
