import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { sleep } from '@/core/time/waiting';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { searchAndPair } from '@/pod/pairing/pairing';
import { startPodTest } from '@/pod/podTestSetup';
import { SnapshotList } from './SnapshotList';

test('a tap uploads a listed session, but not while the pod is busy', async () => {
  const podTest = await startPodTest();
  await podTest.runTimersUntil(podTest.store.dispatch(searchAndPair()));
  const [first] = podTest.pod.recordings;
  if (!first) throw new Error('The pod should hold sessions.');
  const close = jest.fn();
  render(
    <Provider store={podTest.store}>
      <SnapshotList isOpen onClose={close} />
    </Provider>,
  );
  const tapFirst = () => fireEvent.press(screen.getByText(String(first.sessionNumber)));

  const reading = podTest.startReading();
  await act(() => podTest.runTimersUntil(sleep(0)));
  tapFirst();
  expect(shownDialog()?.title).toBe('No Sessions found');
  answerDialog('OK');
  expect(close).not.toHaveBeenCalled();
  await act(() => podTest.runTimersUntil(reading));

  tapFirst();
  expect(close).toHaveBeenCalledTimes(1);
  await podTest.waitUntil(() => podTest.syncedSessions.all.length > 0);
  expect(podTest.syncedSessions.all.map(({ sessionNumber }) => sessionNumber)).toEqual([first.sessionNumber]);
  screen.unmount();
  await podTest.end();
});
