import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { SEND_FEEDBACK } from '@/core/api/endpoints';
import { changeCurrentSession } from '@/core/session/session';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { player } from '../../../local-server/data/accounts';
import { startObservedServer } from '../../../local-server/startObservedServer';
import { FeedbackScreen } from './FeedbackScreen';

test('players who leave while their text is being sent find it on the screen again if sending fails', async () => {
  const server = await startObservedServer();
  changeCurrentSession(server.state.newToken(player));
  const store = createAppStore();
  const open = () =>
    render(
      <Provider store={store}>
        <FeedbackScreen />
      </Provider>,
    );

  open();
  fireEvent.changeText(screen.getByPlaceholderText(/how we can improve/), 'A night mode');
  server.answerNext(SEND_FEEDBACK, 500, 500);
  fireEvent.press(screen.getByText('SUBMIT'));
  screen.unmount();
  await waitFor(() => expect(shownDialog()?.message).toMatch(/Unable to submit/));
  answerDialog('OK');
  open();
  screen.getByDisplayValue('A night mode');
  changeCurrentSession(null);
  await server.close();
});
