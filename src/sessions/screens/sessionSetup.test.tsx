import '@/app/restOfApp';
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { AppRouter } from '@/app/AppRouter';
import { createAppStore } from '@/app/createAppStore';
import { change } from '@/common/forms/formActions';
import {
  CALENDAR_SCHEDULE_SESSIONS,
  GET_SUBPOSITIONS_SPORT,
  PITCH,
  SESSION_DETAILS,
} from '@/core/api/endpoints';
import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import { AppEventBus, SERVER_CHANGED } from '@/core/events/AppEventBus';
import { SportIds } from '@/core/reference/sports';
import { router, sceneLayers } from '@/core/router/router';
import { BASE_URL, setApiBaseUrl } from '@/core/serverAddress/baseUrl';
import { changeCurrentSession } from '@/core/session/session';
import { getToday, MILLIS_IN_DAY, timestampToDayStart } from '@/core/time/time';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { formatDateFromUnix } from '@/i18n/format';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { getProfile } from '@/profile/loadProfile';
import { getPitchDetails } from '@/sessions/setup/loadSetup';
import { savePitchAndSetup } from '@/sessions/setup/savePitchAndSetup';
import type { SessionSetupProps } from '@/sessions/setup/sessionSetupScene';
import { SESSION_SETUP_FORM } from '@/sessions/setup/setupForm';
import { player } from '../../../local-server/data/accounts';
import { PERSONAL_SQUAD_ID, planOf } from '../../../local-server/season/Plan';
import { sessionsOf } from '../../../local-server/season/Sessions';
import { startObservedServer } from '../../../local-server/startObservedServer';
import { passTime, useTestClock } from '../../../scripts/jest/passTime';
import { UNREACHABLE_SERVER } from '../../../scripts/jest/unreachableServer';

const { userId, playerId } = player;

const PLACEMENT = { x: 3, y: 4, turn: 20, length: 100, width: 60, isDirectionPlayUp: 0 };
const SAVED_BY = { screen: 'test', focusEvents: {} };

const startSetupTest = async () => {
  useTestClock();
  const server = await startObservedServer();
  changeCurrentSession(server.state.newToken(player));
  const store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId, playerId }));
  render(
    <Provider store={store}>
      <AppRouter />
    </Provider>,
  );
  act(() => router.reset('nav_tabs'));
  await act(() => store.dispatch(getProfile(playerId)));
  const sessions = sessionsOf(server.state);
  const latest = (isWanted: (session: ReturnType<typeof sessions.ofPlayer>[number]) => boolean) => {
    const found = sessions.ofPlayer(playerId).findLast(isWanted);
    if (!found) throw new Error('The season has no such session');
    return found;
  };
  return { server, store, sessions, latest };
};

let setupTest: Awaited<ReturnType<typeof startSetupTest>>;

beforeEach(async () => {
  setupTest = await startSetupTest();
});

afterEach(async () => {
  jest.useRealTimers();
  changeCurrentSession(null);
  await setupTest.server.close();
});

const advance = (ms = 500) => act(() => passTime(ms));

const openSetup = async (props: SessionSetupProps) => {
  act(() => router.open('sessionSetup', props));
  await advance();
};

/** Searches only the current step, since earlier steps stay mounted below it. */
const step = () => within(screen.getByTestId(router.currentScene() ?? ''));

const press = async (button: string) => {
  fireEvent.press(step().getByRole('button', { name: button }));
  await advance();
};

const save = () =>
  act(async () => {
    const saving = setupTest.store.dispatch(savePitchAndSetup(PLACEMENT, SAVED_BY));
    await passTime(1500);
    return saving;
  });

test('a failed save loses no entries, and the next one creates no second pitch', async () => {
  const { sessionId } = setupTest.latest(({ setUp }) => setUp.isMatch);
  await openSetup({ sessionId, isEditExisting: true });
  await press('CONTINUE');
  fireEvent.changeText(step().getByPlaceholderText('Who did you play?'), 'Rovers');
  await press('CONFIRM');
  await press('CONTINUE');
  expect(router.currentScene()).toBe('sessionSetupPitchPositioner');

  const formerPitch = setupTest.store.getState().sessionSetup.pitchId;
  setupTest.server.answerNext(SESSION_DETAILS({ sessionId }), 503, 503);
  expect(await save()).toBe(false);
  expect(shownDialog()?.message).toBe('Failed to save session');
  answerDialog('OK');
  expect([router.currentScene(), sceneLayers.get()]).toEqual(['sessionSetupPitchPositioner', []]);

  setupTest.server.answerNext(SESSION_DETAILS({ sessionId }), 'lost');
  expect(await save()).toBe(true);
  const { setUp } = setupTest.latest((session) => session.sessionId === sessionId);
  expect(setUp).toMatchObject({ opponentName: 'Rovers', title: 'vs. Rovers', isFirstHalfUp: false });
  const puts = setupTest.server.received.filter(({ method }) => method === 'PUT').map(({ path }) => path);
  expect(puts).toEqual([PITCH({ pitchId: formerPitch }), PITCH({ pitchId: setUp.pitchId })]);
});

test('if another phone has deleted a session, its screens say so, and the lists load again once', async () => {
  const session = setupTest.latest(({ setUp }) => setUp.isMatch);
  const { sessionId } = session;
  setupTest.sessions.delete(session);
  const emit = jest.spyOn(AppEventBus, 'emit');
  for (const scene of ['sessionSetup', 'sessionDetails'] as const) {
    emit.mockClear();
    act(() => router.open(scene, { sessionId }));
    await advance(3000);
    screen.getByText('This is no longer available.');
    const changes = emit.mock.calls.filter(([event]) => event === SERVER_CHANGED);
    expect(changes).toEqual([[SERVER_CHANGED, { subject: 'sessions', sessionId }]]);
  }
  emit.mockRestore();
});

test('a set-up closes if another phone has deleted its session', async () => {
  const session = setupTest.latest(({ setUp }) => setUp.isMatch);
  await openSetup({ sessionId: session.sessionId, isEditExisting: true });
  await press('CONTINUE');
  await press('CONFIRM');
  await press('CONTINUE');
  setupTest.sessions.delete(session);
  expect(await save()).toBe(false);
  expect(shownDialog()?.message).toBe('This is no longer available.');
  act(() => answerDialog('OK'));
  await advance();
  expect([router.currentScene(), sceneLayers.get()]).toEqual(['homeScreen', []]);
});

test('from the second step until the save, opening a link would lose entries', async () => {
  const wouldLose = () => router.losesUnsavedChanges('sessionCards', true);
  const { sessionId } = setupTest.latest(({ setUp }) => setUp.isMatch);
  await openSetup({ sessionId, isEditExisting: true });
  expect(wouldLose()).toBe(false);
  await press('CONTINUE');
  expect(wouldLose()).toBe(true);
  act(() => router.open('sessionSetupConfirm'));
  await advance();
  expect(wouldLose()).toBe(false);
});

test('if the server answers the pitch with an error, the other entries are saved all the same', async () => {
  const { sessionId } = setupTest.latest(({ setUp }) => setUp.isMatch);
  await openSetup({ sessionId, isEditExisting: true });
  await press('CONTINUE');
  fireEvent.changeText(step().getByPlaceholderText('Who did you play?'), 'Rovers');
  await press('CONFIRM');
  await press('CONTINUE');
  const { pitchId } = setupTest.store.getState().sessionSetup;

  setupTest.server.answerNext(PITCH({ pitchId }), 'page', 'page');
  expect(await save()).toBe(false);
  answerDialog('OK');
  setupTest.server.answerNext(PITCH({ pitchId }), 500, 500);
  expect(await save()).toBe(true);
  expect(shownDialog()?.title).toBe('Error Saving Pitch');
  answerDialog('OK');
  const { setUp } = setupTest.latest((session) => session.sessionId === sessionId);
  expect(setUp).toMatchObject({ opponentName: 'Rovers', pitchId });
});

test.each<[string, string, Partial<SessionSetupProps>]>([
  ['the synced sessions', 'syncedSessionsScreen', { inSyncedSessionsFlow: true }],
  ['the calendar', 'sessionCards', { isCalendarFlow: true }],
  ['the tracker', 'sessionCards', { isHomeFlow: true }],
  ["a session's details", 'sessionCards', { isEditExisting: true, isSessionDetailsFlow: true }],
])('a set-up opened from %s ends on the scene %s, even after two taps', async (_from, end, flow) => {
  const { sessionId, startedAt } = setupTest.latest(({ setUp }) => !setUp.isMatch);
  act(() => {
    router.open(flow.isHomeFlow ? 'tracker' : 'sessionCards');
    if (flow.inSyncedSessionsFlow) router.open('syncedSessions');
    if (flow.isSessionDetailsFlow) router.open('sessionDetails', { sessionId });
  });
  await openSetup({ sessionId, ...flow });
  fireEvent.press(step().getByRole('radio', { name: 'Training' }));
  await press('CONTINUE');
  expect(await save()).toBe(true);
  const { setUp } = setupTest.latest((session) => session.sessionId === sessionId);
  expect(setUp).toMatchObject({ isMatch: false, isBenchmark: false });
  expect(router.currentScene()).toBe('sessionSetupConfirm');
  await advance(3000);
  expect(sceneLayers.get()).toEqual([]);
  const continueButton = step().getByTestId('sessionSetupConfirmButton');
  fireEvent.press(continueButton);
  fireEvent.press(continueButton);
  await advance();
  expect(router.currentScene()).toBe(end);
  expect(setupTest.store.getState().calendar.selectedDayKey).toBe(timestampToDayStart(startedAt));
  expect(setupTest.store.getState().form.sessionSetupForm).toBeUndefined();
});

test("a session that does not load is not set up with another one's record", async () => {
  const first = setupTest.latest(({ setUp }) => setUp.isMatch);
  const second = setupTest.latest(({ setUp }) => !setUp.isMatch);
  await openSetup({ sessionId: first.sessionId, isEditExisting: true });
  await act(async () => router.pop());

  setupTest.server.answerNext(SESSION_DETAILS({ sessionId: second.sessionId }), 500);
  await openSetup({ sessionId: second.sessionId, isEditExisting: true });
  expect(step().queryByText('CONTINUE')).toBeNull();
  fireEvent.press(step().getByText(/try again/i));
  await advance();
  expect(step().getByRole('radio', { name: 'Training', checked: true })).toBeTruthy();
});

test('a set-up opens again without a network, and keeps what is chosen when the network returns', async () => {
  const { sessionId } = setupTest.latest(({ setUp }) => !setUp.isMatch);
  await openSetup({ sessionId, isEditExisting: true });
  await act(async () => router.pop());
  const server = BASE_URL;
  setApiBaseUrl(UNREACHABLE_SERVER);
  const network = ConnectivityManager.getInstance();
  act(() => network.setNoInternet());
  await openSetup({ sessionId, isEditExisting: true });
  fireEvent.press(step().getByText('Match'));

  const requestCount = setupTest.server.requestsTo(SESSION_DETAILS({ sessionId })).length;
  setApiBaseUrl(server);
  act(() => network.setHasInternet());
  await advance();
  expect(setupTest.server.requestsTo(SESSION_DETAILS({ sessionId }))).toHaveLength(requestCount + 1);
  expect(step().getByRole('radio', { name: 'Match', checked: true })).toBeTruthy();
  network.removeConnectivityEventsIfNeeded();
});

test('a set-up with a damaged score or pitch must be loaded again, since a save would delete them', async () => {
  const { sessionId, setUp } = setupTest.latest((session) => session.setUp.isMatch);
  setupTest.server.editAnswers(SESSION_DETAILS({ sessionId }), (record: object) => ({
    ...record,
    ourGoals: '?',
  }));
  await openSetup({ sessionId, isEditExisting: true });
  step().getByText(/could not be read/);
  expect(step().queryByText('CONTINUE')).toBeNull();
  setupTest.server.answerNormally();
  fireEvent.press(step().getByText(/try again/i));
  await advance();

  await press('CONTINUE');
  await press('CONFIRM');
  setupTest.server.editAnswers(PITCH({ pitchId: setUp.pitchId }), (pitch: object) => ({ ...pitch, x: '?' }));
  await press('CONTINUE');
  step().getByText(/pitch failed/i);
  setupTest.server.answerNormally();
  fireEvent.press(step().getByText(/try again/i));
  await advance();
  expect(step().queryByText(/pitch failed/i)).toBeNull();
});

test.each([
  ['a first set-up', {}, { trainingDuration: {}, title: 7, pitchId: '?' }],
  ['an edit', { isEditExisting: true }, { ourGoals: '', trainingDuration: '', isDirectionPlayUp: true }],
])('%s opens despite odd values that stand for no entry', async (_, flow, odd) => {
  const { sessionId } = setupTest.latest(({ setUp }) => !setUp.isMatch);
  setupTest.server.editAnswers(SESSION_DETAILS({ sessionId }), (record: object) => ({ ...record, ...odd }));
  await openSetup({ sessionId, ...flow });
  step().getByText('CONTINUE');
});

test('a 0 from the server for something that was never entered counts as missing', async () => {
  const { sessionId } = setupTest.latest(({ setUp }) => setUp.isMatch);
  const times = { firstHalfStartTime: 0, secondHalfStartTime: 0 };
  const nothing = { sportID: 0, subPositionId: 0, gameFormatId: 0, ...times };
  setupTest.server.editAnswers(SESSION_DETAILS({ sessionId }), (record: object) => ({
    ...record,
    ...nothing,
  }));
  await openSetup({ sessionId, isEditExisting: true });
  await press('CONTINUE');
  act(() => router.open('sessionSetupFirstHalf'));
  await advance();
  const values = setupTest.store.getState().form.sessionSetupForm?.values;
  // The position comes from the player's profile.
  expect(values).toMatchObject({ sportId: SportIds.soccer, subPositionId: 7, firstHalfStartTime: '13:50' });
  expect(values?.secondHalfStartTime).toBeUndefined();
});

test('the first step asks for a session type before it goes on', async () => {
  const { sessionId } = setupTest.latest(({ setUp }) => !setUp.isMatch);
  await openSetup({ sessionId });
  const missingTypeError = 'PLEASE SELECT A SESSION TYPE';
  await press('CONTINUE');
  step().getByText(missingTypeError);
  fireEvent.press(step().getByText('Match'));
  expect(step().queryByText(missingTypeError)).toBeNull();
  await press('CONTINUE');
  expect(router.currentScene()).toBe('sessionSetupMeta');
});

test('a training in another sport stays on its second step until the positions of that sport have loaded', async () => {
  const { sessionId } = setupTest.latest(({ setUp }) => !setUp.isMatch);
  await openSetup({ sessionId, isEditExisting: true });
  const sportId = SportIds.rugby;
  setupTest.server.answerNext(GET_SUBPOSITIONS_SPORT({ sportId }), 500, 500, 500, 500);
  act(() => {
    setupTest.store.dispatch(change(SESSION_SETUP_FORM, 'sportId', sportId));
  });
  await press('CONTINUE');
  await press('CONTINUE');
  expect(router.currentScene()).toBe('sessionSetupTrainingTimes');
});

test('after a change of sport the position is asked for again, without an error at first', async () => {
  const { sessionId } = setupTest.latest(({ setUp }) => setUp.isMatch);
  await openSetup({ sessionId, isEditExisting: true });
  await press('CONTINUE');
  act(() => router.popTo('sessionSetupType'));
  act(() => {
    setupTest.store.dispatch(change(SESSION_SETUP_FORM, 'sportId', SportIds.rugby));
  });
  await advance();
  await press('CONTINUE');
  step().getByTestId('sessionSetupPositionPicker');
  expect(step().queryByText('This field is required')).toBeNull();
});

test('a session that is still being saved gives the next one neither its pitch nor its entries', async () => {
  const first = setupTest.latest(({ setUp }) => setUp.isMatch);
  const second = setupTest.latest(({ setUp }) => !setUp.isMatch);
  const before = structuredClone(second.setUp);
  await openSetup({ sessionId: first.sessionId, isEditExisting: true });
  await press('CONTINUE');
  await press('CONFIRM');
  await press('CONTINUE');
  const { pitchId } = setupTest.store.getState().sessionSetup;
  const late = setupTest.store.dispatch(getPitchDetails(first.sessionId, pitchId));
  const saving = setupTest.store.dispatch(savePitchAndSetup(PLACEMENT, SAVED_BY));
  await openSetup({ sessionId: second.sessionId, isEditExisting: true });
  await advance(1500);

  expect(await Promise.all([late, saving])).toEqual([true, true]);
  const setUpOf = (sessionId: number) => setupTest.latest((session) => session.sessionId === sessionId).setUp;
  expect(setUpOf(first.sessionId)).toMatchObject({ isFirstHalfUp: false });
  expect(setUpOf(second.sessionId)).toEqual(before);
  expect(router.currentScene()).toBe('sessionSetupType');
  expect(setupTest.store.getState().sessionSetup).toMatchObject({
    sessionDetails: { sessionId: second.sessionId },
    pitchId: before.pitchId,
    pitchDetails: null,
  });
});

test.each([
  ['all is saved with the session', false],
  ['days that could not be saved stay marked in the schedule', true],
])('a player without plans marks matches, then trainings, and %s', async (_end, isRefused) => {
  const plan = planOf(setupTest.server.state, playerId);
  plan.replace(PERSONAL_SQUAD_ID, 0, Number.MAX_SAFE_INTEGER, []);
  const { sessionId } = setupTest.latest(({ setUp }) => !setUp.isMatch);
  await openSetup({ sessionId, isEditExisting: true });
  await press('CONTINUE');
  const openPlanning = async () => {
    act(() => router.open('sessionSetupNextSession', { pitchDetailsResult: PLACEMENT, focusEvents: {} }));
    await advance(1000);
  };
  await openPlanning();

  const today = getToday();
  const tap = (day: number) => {
    const [cell] = step().getAllByTestId(`calendar${formatDateFromUnix(day, 'MMMMDD')}`);
    if (cell) fireEvent.press(cell);
  };
  tap(today - MILLIS_IN_DAY);
  tap(today + MILLIS_IN_DAY);
  for (const days of isRefused ? [1, 2] : []) {
    const [startTimestamp, endTimestamp] = [today / 1000, (today + days * MILLIS_IN_DAY) / 1000];
    setupTest.server.answerNext(CALENDAR_SCHEDULE_SESSIONS({ startTimestamp, endTimestamp }), 500, 500);
  }
  await press('CONFIRM SCHEDULE');
  tap(today + 2 * MILLIS_IN_DAY);
  if (!isRefused) {
    // Going back to the first step keeps the marked days.
    act(() => router.popTo('sessionSetupType'));
    await openPlanning();
  }
  await press('CONTINUE');
  await advance(1500);
  expect(router.currentScene()).toBe('sessionSetupConfirm');
  const planned = () => plan.between(0, Number.MAX_SAFE_INTEGER).map(({ day, isMatch }) => [day, isMatch]);
  if (isRefused) {
    expect(shownDialog()?.message).toMatch(/could not be saved.*still marked/);
    answerDialog('OK');
    expect(planned()).toEqual([]);
    act(() => router.reset('nav_tabs'));
    await advance();
    expect(setupTest.store.getState().calendar.unsavedPlans).toEqual({});
    act(() => router.open('scheduler', { openedFromScreen: 'Calendar' }));
    await advance();
    step().getByText(/not saved yet/);
    await press('NEXT');
    await press('FINISH');
    await advance(1000);
  }
  expect(planned()).toEqual([
    [today + MILLIS_IN_DAY, true],
    [today + 2 * MILLIS_IN_DAY, false],
  ]);
});
