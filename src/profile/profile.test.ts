import { waitFor } from '@testing-library/react-native';
import fastify, { type FastifyInstance } from 'fastify';
import { createAppStore } from '@/app/createAppStore';
import { GET_PERSONAL_BEST, GET_PROFILE, UPDATE_PROFILE } from '@/core/api/endpoints';
import { SessionTypeFilter } from '@/core/reference/gameFormats';
import { getMetricUnit, getMetricValue } from '@/core/reference/metrics';
import { SportIds } from '@/core/reference/sports';
import { kilogramsToPounds, poundsToKilograms } from '@/core/reference/weight';
import { setApiBaseUrl } from '@/core/serverAddress/baseUrl';
import { changeCurrentSession } from '@/core/session/session';
import type { AppStore } from '@/core/store/appStore';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { player } from '../../local-server/data/accounts';
import { startObservedServer } from '../../local-server/startObservedServer';
import { refreshOnServerChanges } from '../../scripts/jest/refreshOnServerChanges';
import { birthDateText } from './birthDate';
import { formValuesFrom } from './editing/usePrefillFromHealthData';
import { getPersonalBests, getProfile } from './loadProfile';
import { getPersonalBestMetrics } from './PersonalBests';
import { updateProfile, updateSport } from './saveProfile';

let server: FastifyInstance;
let store: AppStore;

beforeEach(async () => {
  changeCurrentSession('4:player');
  server = fastify({ forceCloseConnections: true });
  store = createAppStore();
});

const listen = async () => setApiBaseUrl(await server.listen({ port: 0, host: '127.0.0.1' }));

afterEach(async () => {
  // Ends requests that are still running, which would otherwise reach the next test's server.
  changeCurrentSession(null);
  await server.close();
});

test('a saved profile is loaded again, and its birthday stays on the same day in every time zone', async () => {
  const saved: unknown[] = [];
  server.get(`/${GET_PROFILE.pattern}`, () => ({ ...Object(saved.at(-1)), sportID: '1', weightType: 2 }));
  server.patch(`/${UPDATE_PROFILE.pattern}`, ({ body }, reply) => {
    saved.push(body);
    // The app sends each change once more before it counts as failed. The first change therefore fails twice.
    // The second one gets an empty answer first, as from a proxy, which does not count as success.
    return reply.status(saved.length < 3 ? 500 : 200).send(saved.length === 3 ? '' : {});
  });
  await listen();
  store.dispatch(SET_USER_DATA({ userId: 4, playerId: 5 }));
  refreshOnServerChanges(store);
  const changes = { displayName: 'Žofie 王', dob: '4th August 2019', weight: '72.50', subPositionId: 7 };
  expect(await store.dispatch(updateProfile(5, changes))).toBe(false);
  expect(store.getState().userData.isProfileComplete).toBe(false);
  expect(await store.dispatch(updateProfile(5, changes))).toBe(true);
  const dateBirth = Date.UTC(2019, 7, 4) / 1000;
  expect(saved[3]).toEqual({
    playerId: 5,
    displayName: 'Žofie 王',
    dateBirth,
    weight: '72.50',
    subPositionID: 7,
  });
  expect(birthDateText(dateBirth)).toBe('4th August 2019');
  await waitFor(() =>
    expect(store.getState().profile.profileData).toMatchObject({
      displayName: 'Žofie 王',
      isSoccer: true,
      isImperialWeight: true,
    }),
  );
});

test('profile fields that the player never filled in count as missing, though the server sends 0, -1 or a blank', async () => {
  const sent = { displayName: '   ', genderID: -1, subPositionID: -1, sportID: 0, weight: 0, dateOfBirth: 0 };
  server.get(`/${GET_PROFILE.pattern}`, () => sent);
  await listen();
  await store.dispatch(getProfile(5));
  const { profileData } = store.getState().profile;
  expect(profileData).toEqual(expect.objectContaining({ isSoccer: false }));
  for (const field of Object.keys(sent)) expect([field, profileData?.[field]]).toEqual([field, undefined]);
});

test('saved changes are shown at once, with the same values that the server sends later', async () => {
  const local = await startObservedServer();
  changeCurrentSession(local.state.newToken(player));
  const { userId, playerId } = player;
  store.dispatch(SET_USER_DATA({ userId, playerId }));
  await store.dispatch(getProfile(playerId));
  const changes = { displayName: 'Mara L.', dob: '4th August 1998', weight: '72.5', genderID: 1 };
  await store.dispatch(updateProfile(playerId, changes));
  await store.dispatch(updateSport(playerId, { sportID: SportIds.rugby, sportName: 'Rugby' }));
  const shown = store.getState().profile.profileData;
  expect(shown).toMatchObject({ displayName: 'Mara L.', isSoccer: false });
  await store.dispatch(getProfile(playerId));
  expect(store.getState().profile.profileData).toEqual({ ...shown, age: expect.any(Number) });
  changeCurrentSession(null);
  await local.close();
});

test('personal bests lose only their damaged entries, and are kept by kind of session', async () => {
  server.get(`/${GET_PERSONAL_BEST.pattern}`, () => ({
    metrics: [{ metric: 'distance', data: '9.5', unit: '' }, null, { data: 3 }],
    gameMetrics: [{ metric: 'distance', data: 0 }],
    gameFormatsMetrics: { 2: [{ metric: 'distance', data: 4, unit: 'mi' }] },
  }));
  await listen();
  expect(await store.dispatch(getPersonalBests(5))).toBe(true);
  const { personalBest } = store.getState().profile;
  expect(personalBest.metrics).toHaveLength(1);
  const distance = (filter: SessionTypeFilter) =>
    getMetricValue(getPersonalBestMetrics(personalBest, filter), 'distance');
  expect(
    [
      SessionTypeFilter.ALL_SESSIONS,
      SessionTypeFilter.GAMES,
      SessionTypeFilter.TRAINING,
      SessionTypeFilter.SEVEN_A_SIDE,
      SessionTypeFilter.FIVE_A_SIDE,
    ].map(distance),
  ).toEqual([9.5, 0, undefined, 4, undefined]);
  expect(
    getMetricUnit(personalBest.metrics, 'distance', { distance: [{ unitId: '2', unit: 'miles' }] }),
  ).toBe('miles');
  expect(store.getState().loading).toEqual({});
});

test("the form is filled from the phone's health data, and the birth date from the profile if they have none", () => {
  const born = Date.UTC(2000, 4, 9) / 1000;
  expect(formValuesFrom({ weight: 74, genderId: 2 }, true, born)).toEqual({
    dob: '9th May 2000',
    weight: '163',
    genderID: 2,
  });
  expect(formValuesFrom({ dateOfBirth: null, weight: null, genderId: null }, true)).toEqual({});
  // Midnight in Tonga, in Greenwich and in Samoa.
  for (const hoursEast of [13, 0, -11]) {
    const offset = jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(-60 * hoursEast);
    const dateOfBirth = born - hoursEast * 3600;
    expect(formValuesFrom({ dateOfBirth }, true)).toEqual({ dob: '9th May 2000' });
    offset.mockRestore();
  }
});

test('a weight that is shown in pounds and saved again stays the same in kilograms', () => {
  expect([163, 44, 440].map(poundsToKilograms)).toEqual([74, 20, 200]);
  for (let kilograms = 20; kilograms <= 200; kilograms += 1) {
    expect(poundsToKilograms(kilogramsToPounds(kilograms))).toBe(kilograms);
  }
  for (let pounds = 44; pounds <= 440; pounds += 1) {
    expect(Math.abs(kilogramsToPounds(poundsToKilograms(pounds)) - pounds)).toBeLessThanOrEqual(1);
  }
  expect([19, 200].map(kilogramsToPounds)).toEqual([44, 440]);
});
