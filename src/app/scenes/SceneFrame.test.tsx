import '@/app/restOfApp';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { loadRestOfApp } from '@/app/landing/loadRestOfApp';
import { TEAM_INVITE_INFO } from '@/core/api/endpoints';
import { changeCurrentSession } from '@/core/session/session';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { coach, tester } from '../../../local-server/data/accounts';
import { startObservedServer } from '../../../local-server/startObservedServer';
import { teamsOf } from '../../../local-server/Teams';
import { SceneFrame } from './SceneFrame';

test('an invitation that is opened over another one shows none of its data', async () => {
  const server = await startObservedServer();
  changeCurrentSession(server.state.newToken(tester));
  await act(loadRestOfApp);
  const store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId: tester.userId, playerId: tester.playerId }));
  const [first = '', second = ''] =
    teamsOf(server.state)
      .ofUser(coach)[0]
      ?.squads.map(({ inviteToken }) => inviteToken) ?? [];
  const invitation = (inviteToken: string) => (
    <Provider store={store}>
      <SceneFrame scene="teamInviteScreen" params={{ inviteToken }} />
    </Provider>
  );

  const { rerender } = render(invitation(first));
  await waitFor(() => screen.getByText('JOIN TEAM'));
  server.answerNext(TEAM_INVITE_INFO({ inviteToken: second }), 500);
  rerender(invitation(second));
  expect(screen.queryByText('JOIN TEAM')).toBeNull();
  await waitFor(() => screen.getByText('Try again'));

  changeCurrentSession(null);
  await server.close();
});

test('a screen that a link leads back to stays as it was left', async () => {
  await act(loadRestOfApp);
  const store = createAppStore();
  const intro = (params?: object) => (
    <Provider store={store}>
      <SceneFrame scene="introScreen" params={params} />
    </Provider>
  );

  const { rerender } = render(intro());
  const left = screen.getByText('Track & Analyse');
  rerender(intro({}));
  expect(screen.getByText('Track & Analyse')).toBe(left);
});
