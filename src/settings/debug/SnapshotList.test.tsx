import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { sleep } from '@/core/time/waiting';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { searchAndPair } from '@/pod/pairing/pairing';
import { startPodTest } from '@/pod/podTestSetup';
import { SnapshotList } from './SnapshotList';

test('a tap uploads a listed session, but not while the pod is busy', async () => {
  const stage = await startPodTest();
  await stage.runTimersUntil(stage.store.dispatch(searchAndPair()));
  const [first] = stage.pod.recordings;
  if (!first) throw new Error('The pod should hold sessions.');
  const close = jest.fn();
  render(
    <Provider store={stage.store}>
      <SnapshotList isOpen onClose={close} />
    </Provider>,
  );
  const tapFirst = () => fireEvent.press(screen.getByText(String(first.sessionNumber)));

  const reading = stage.startReading();
  await act(() => stage.runTimersUntil(sleep(0)));
  tapFirst();
  expect(shownDialog()?.title).toBe('No Sessions found');
  answerDialog('OK');
  expect(close).not.toHaveBeenCalled();
  await act(() => stage.runTimersUntil(reading));

  tapFirst();
  expect(close).toHaveBeenCalledTimes(1);
  await stage.waitUntil(() => stage.sessions.all.length > 0);
  expect(stage.sessions.all.map(({ sessionNumber }) => sessionNumber)).toEqual([first.sessionNumber]);
  screen.unmount();
  await stage.end();
});
