import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { GET_PROFILE, LEADERBOARD_PRIVACY } from '@/core/api/endpoints';
import { changeCurrentSession } from '@/core/session/session';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { shownDialog } from '@/platform/memory/systemDialog';
import { player } from '../../../local-server/data/accounts';
import { startObservedServer } from '../../../local-server/startObservedServer';
import { SettingsDataAndPrivacyScreen } from './SettingsDataAndPrivacyScreen';

let server: Awaited<ReturnType<typeof startObservedServer>>;

beforeEach(async () => {
  server = await startObservedServer();
  changeCurrentSession(server.state.newToken(player));
});

afterEach(async () => {
  changeCurrentSession(null);
  await server.close();
});

const { playerId, userId } = player;

const show = () => {
  const store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId, playerId }));
  render(
    <Provider store={store}>
      <SettingsDataAndPrivacyScreen />
    </Provider>,
  );
};

test('does not say whether a player shares their profile before it has arrived', async () => {
  server.editAnswers<object>(GET_PROFILE({ playerId }), (profile) => ({ ...profile, isPrivate: true }));
  server.answerNext(GET_PROFILE({ playerId }), 500);
  show();
  const sharing = /sharing your profile/;
  expect(screen.queryByText(sharing)).toBeNull();
  fireEvent.press(await screen.findByText('Try again'));
  expect(screen.queryByText(sharing)).toBeNull();
  await screen.findByText(/profile information is private/);
});

test('shows a profile as private once the server has made it so, even if its answer got lost', async () => {
  server.answerNext(LEADERBOARD_PRIVACY, 'lost');
  show();
  await screen.findByText(/sharing your profile/);
  fireEvent(screen.getByRole('switch', { name: 'My Leaderboard' }), 'valueChange', false);
  await waitFor(() => expect(server.requestsTo(LEADERBOARD_PRIVACY)).toHaveLength(2));
  await screen.findByText(/profile information is private/);
  expect(shownDialog()).toBeFalsy();
});
