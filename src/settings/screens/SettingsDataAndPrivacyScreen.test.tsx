import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { GET_PROFILE } from '@/core/api/endpoints';
import { changeCurrentSession } from '@/core/session/session';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { player } from '../../../local-server/data/accounts';
import { startObservedServer } from '../../../local-server/startObservedServer';
import { SettingsDataAndPrivacyScreen } from './SettingsDataAndPrivacyScreen';

test('nobody is told what they share before their profile has arrived', async () => {
  const { playerId, userId } = player;
  const server = await startObservedServer();
  changeCurrentSession(server.state.newToken(server.state.addAccount({ ...player })));
  const store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId, playerId }));
  server.editAnswers<object>(GET_PROFILE({ playerId }), (profile) => ({ ...profile, isPrivate: true }));
  server.answerNext(GET_PROFILE({ playerId }), 500);
  render(
    <Provider store={store}>
      <SettingsDataAndPrivacyScreen />
    </Provider>,
  );
  const sharing = /sharing your profile/;
  expect(screen.queryByText(sharing)).toBeNull();
  fireEvent.press(await screen.findByText('Try again'));
  expect(screen.queryByText(sharing)).toBeNull();
  await screen.findByText(/profile information is private/);
  changeCurrentSession(null);
  await server.close();
});
