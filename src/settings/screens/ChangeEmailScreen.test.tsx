import '@/app/restOfApp';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { AppRouter } from '@/app/AppRouter';
import { createAppStore } from '@/app/createAppStore';
import { loadRestOfApp } from '@/app/landing/loadRestOfApp';
import { router } from '@/core/router/router';
import { changeCurrentSession } from '@/core/session/session';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { coach, player } from '../../../local-server/data/accounts';
import { startObservedServer } from '../../../local-server/startObservedServer';

beforeAll(loadRestOfApp);

test.each([
  ['a new address', 'new@runvik.example', /changed successfully/],
  ['an address that is taken', coach.email, /already in use/],
])('a user who has left the screen is shown the outcome for %s', async (_case, newEmail, message) => {
  const server = await startObservedServer();
  changeCurrentSession(server.state.newToken(player));
  const store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId: player.userId, playerId: player.playerId }));
  render(
    <Provider store={store}>
      <AppRouter />
    </Provider>,
  );
  act(() => router.reset('nav_tabs'));
  act(() => router.open('changeEmail'));

  fireEvent.changeText(screen.getByTestId('newEmailAddressTextField'), newEmail);
  fireEvent.press(screen.getByTestId('changeEmailContinueButton'));
  act(() => void router.pop());
  act(() => router.open('changeEmail'));
  await waitFor(() => expect(shownDialog()?.message).toMatch(message));
  answerDialog('OK');
  expect(router.currentScene()).toBe('changeEmail');
  changeCurrentSession(null);
  await server.close();
});
