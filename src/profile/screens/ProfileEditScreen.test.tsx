import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { GET_SUBPOSITIONS_SPORT, UPDATE_PROFILE } from '@/core/api/endpoints';
import { getSubPositionsForSport } from '@/core/reference/loadReferenceLists';
import { SportIds } from '@/core/reference/sports';
import { router } from '@/core/router/router';
import { changeCurrentSession } from '@/core/session/session';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { getProfile } from '@/profile/loadProfile';
import { PlayerHeading } from '@/profile/panels/PlayerHeading';
import { updateSport } from '@/profile/saveProfile';
import { player } from '../../../local-server/data/accounts';
import { profileOf } from '../../../local-server/Profiles';
import { startObservedServer } from '../../../local-server/startObservedServer';
import { refreshOnServerChanges } from '../../../scripts/jest/refreshOnServerChanges';
import { ProfileEditScreen } from './ProfileEditScreen';

const { userId, playerId } = player;

test('a player is told when a save is refused, and keeps what they entered; an unchanged profile is not sent', async () => {
  const server = await startObservedServer();
  const account = server.state.addAccount({ ...player });
  profileOf(server.state, account).weight = 72.5;
  changeCurrentSession(server.state.newToken(account));
  const store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId, playerId }));
  refreshOnServerChanges(store);
  await store.dispatch(getProfile(playerId));
  await store.dispatch(getSubPositionsForSport(SportIds.rugby));
  server.answerNext(GET_SUBPOSITIONS_SPORT({ sportId: SportIds.soccer }), 500);
  const open = jest.spyOn(router, 'open').mockImplementation();
  const pop = jest.spyOn(router, 'pop').mockReturnValue(true);
  render(
    <Provider store={store}>
      <ProfileEditScreen />
    </Provider>,
  );
  const save = () => fireEvent.press(screen.getByTestId('profileEditScreenSaveButton'));
  const saves = () => server.received.filter(({ method }) => method === 'PATCH');

  await screen.findByDisplayValue('Mara Lindqvist');
  // Only another sport's positions are loaded, so the screen can't offer any yet.
  fireEvent.press(await screen.findByText('Try again'));
  expect(screen.queryByTestId('profileEditScreenPositionPicker')).toBeNull();
  await screen.findByTestId('profileEditScreenPositionPicker');
  save();
  await waitFor(() => expect(pop).toHaveBeenCalledTimes(1));
  expect(saves()).toHaveLength(0);

  fireEvent.changeText(screen.getByTestId('profileEditScreenNameInput'), 'Žofie Nováková');
  server.answerNext(UPDATE_PROFILE({ playerId }), 400);
  save();
  await waitFor(() => expect(shownDialog()?.message).toMatch(/could not be saved/));
  answerDialog('OK');
  expect(open).not.toHaveBeenCalled();
  screen.getByDisplayValue('Žofie Nováková');

  save();
  await waitFor(() => expect(open).toHaveBeenCalledWith('profileEditSuccessScreen'));
  expect(saves()).toHaveLength(2);
  await waitFor(() => expect(store.getState().profile.profileData?.displayName).toBe('Žofie Nováková'));
  expect(profileOf(server.state, account).weight).toBe(72.5);

  // A player who leaves during the save must not be taken to the success screen.
  jest.spyOn(router, 'trackShownScene').mockReturnValue(() => false);
  fireEvent.changeText(screen.getByTestId('profileEditScreenNameInput'), 'Žofie Malá');
  save();
  await waitFor(() => expect(store.getState().profile.profileData?.displayName).toBe('Žofie Malá'));
  expect(open).toHaveBeenCalledTimes(1);
  changeCurrentSession(null);
  await server.close();
});

test("after a change of sport, the old sport's position counts as missing", async () => {
  const server = await startObservedServer();
  changeCurrentSession(server.state.newToken(server.state.addAccount({ ...player })));
  const store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId, playerId, isProfileComplete: true }));
  await store.dispatch(updateSport(playerId, { sportID: SportIds.rugby, sportName: 'Rugby' }));
  await store.dispatch(getProfile(playerId));
  expect(store.getState().profile.profileData?.position).toBe('Central Midfield');
  render(
    <Provider store={store}>
      <PlayerHeading />
      <ProfileEditScreen />
    </Provider>,
  );
  await screen.findByTestId('profileEditScreenPositionPicker');
  expect(screen.queryByText(/Central Midfield/, { includeHiddenElements: true })).toBeNull();
  screen.getByText('POSITION');
  expect(screen.getByTestId('profileEditScreenSaveButton')).toBeDisabled();
  changeCurrentSession(null);
  await server.close();
});

test('a new player is asked for the birth date that the sign-up left out', async () => {
  const server = await startObservedServer();
  const newcomer = { ...player, userId: 4902, playerId: 5902, email: 'lena@runvik.example' };
  changeCurrentSession(server.state.newToken(server.state.addAccount(newcomer)));
  const store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId: newcomer.userId, playerId: newcomer.playerId }));
  render(
    <Provider store={store}>
      <ProfileEditScreen />
    </Provider>,
  );
  await screen.findByLabelText(/When were you born/);
  expect(store.getState().profile.profileData?.age).toBeUndefined();
  changeCurrentSession(null);
  await server.close();
});
