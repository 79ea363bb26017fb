import '@/app/restOfApp';
import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { sceneTree } from '@/app/sceneTree';
import { setSceneTree } from '@/core/router/router';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { AppNotificationRow } from './AppNotificationRow';

it.each([
  ['that has only a text, until it was read', undefined, false, true],
  ['that has only a text, once it was read', undefined, true, false],
  ['that opens a screen, also once it was read', 'settingsScreen', true, true],
  ['that opens a screen which the demo lacks, once it was read', 'changeEmail', true, false],
])('is a button if a tap does something: a notification %s', (_which, scene, hasBeenClicked, isButton) => {
  setSceneTree(sceneTree);
  const store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId: 7, isDemo: true }));
  const notification = {
    notificationrunvikId: 1,
    notificationToken: 'a',
    title: 'Match moved',
    description: undefined,
    dateCreated: undefined,
    hasBeenSeen: true,
    hasBeenClicked,
    additionalData: scene === undefined ? undefined : { notificationType: 2, screen: scene },
  };
  render(
    <Provider store={store}>
      <AppNotificationRow notification={notification} onPress={() => {}} />
    </Provider>,
  );
  expect(screen.queryAllByRole('button')).toHaveLength(isButton ? 1 : 0);
  screen.getByText('Match moved');
});
