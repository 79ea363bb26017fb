import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { GET_INFO_MESSAGES } from '@/core/api/endpoints';
import { AppEventBus, OPEN_INFO_MODAL, OPEN_PRO_MATCH_MODAL } from '@/core/events/AppEventBus';
import { router } from '@/core/router/router';
import { changeCurrentSession } from '@/core/session/session';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { player } from '../../../local-server/data/accounts';
import { sessionsOf } from '../../../local-server/season/Sessions';
import { startObservedServer } from '../../../local-server/startObservedServer';
import { InfoModalView } from './InfoModalView';
import { ProComparisonModal } from './proComparison/ProComparisonModal';

let server: Awaited<ReturnType<typeof startObservedServer>>;

beforeEach(async () => {
  server = await startObservedServer();
  changeCurrentSession(server.state.newToken(player));
  const store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId: player.userId, isKinetagUser: true }));
  render(
    <Provider store={store}>
      <InfoModalView />
      <ProComparisonModal />
    </Provider>,
  );
});

afterEach(async () => {
  changeCurrentSession(null);
  await server.close();
});

test('an explanation opens once its text has arrived, and without the server if it was read before', async () => {
  const path = `${GET_INFO_MESSAGES}?infoGroupKey=sd_distance`;
  const ask = () =>
    act(() =>
      AppEventBus.emit(OPEN_INFO_MODAL, { heading: 'Distance', key: 'sd_distance', sectionIndex: 3 }),
    );
  server.answerNext(path, 500);
  ask();
  ask();
  await waitFor(() => expect(shownDialog()?.message).toBe('Failed to Load'));
  act(() => answerDialog('OK'));
  expect(shownDialog()).toBeUndefined();
  expect(server.requestsTo(path)).toHaveLength(1);
  ask();
  await screen.findByText('DISTANCE');
  screen.getByText('5-minute breakdown');

  fireEvent.press(screen.getByLabelText('Dismiss'));
  await waitFor(() => expect(screen.queryByText('DISTANCE')).toBeNull());
  server.answerNext(path, 500);
  ask();
  await screen.findByText('DISTANCE');
  // A link closes the layers too, so that its scene is not hidden.
  act(() => router.closeLayers());
  await waitFor(() => expect(screen.queryByText('DISTANCE')).toBeNull());
});

test('a comparison keeps its rating, and a session without a comparison says so', async () => {
  const sessions = sessionsOf(server.state).ofPlayer(player.playerId).reverse();
  const idOf = (isMatch: boolean) => sessions.find(({ setUp }) => setUp.isMatch === isMatch)?.sessionId ?? 0;
  const ratings = () =>
    ['Like', 'Dislike'].map((name) => screen.getByLabelText(name).props.accessibilityState?.checked);
  const open = async () => {
    act(() => AppEventBus.emit(OPEN_PRO_MATCH_MODAL, idOf(true)));
    await screen.findByText('You matched with a pro!');
  };
  const close = () => {
    fireEvent.press(screen.getByLabelText('Back'));
    return waitFor(() => expect(screen.queryAllByLabelText('Back')).toHaveLength(0));
  };
  const rate = async (name: string, count: number) => {
    fireEvent.press(screen.getByLabelText(name));
    await waitFor(() =>
      expect(server.received.filter(({ method }) => method === 'PATCH')).toHaveLength(count),
    );
  };

  await open();
  expect(ratings()).toEqual([false, false]);
  await rate('Like', 1);
  await rate('Dislike', 2);
  expect(ratings()).toEqual([false, true]);
  await close();
  await open();
  expect(ratings()).toEqual([false, true]);
  await rate('Dislike', 3);
  await close();
  await open();
  expect(ratings()).toEqual([false, false]);
  await close();

  server.answerNext(`procompare/${idOf(false)}?xRes=231&yRes=131`, 500);
  act(() => AppEventBus.emit(OPEN_PRO_MATCH_MODAL, idOf(false)));
  fireEvent.press(await screen.findByText('Try again'));
  await waitFor(() => expect(shownDialog()?.message).toMatch(/re-save your session/));
  act(() => answerDialog('OK'));
});
