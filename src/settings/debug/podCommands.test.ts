import { simulatedPods } from '@/platform/memory/podModule';
import { answerDialog } from '@/platform/memory/systemDialog';
import { searchAndPair } from '@/pod/pairing/pairing';
import { startPodTest } from '@/pod/podTestSetup';
import { podCommands } from './podCommands';

test.each(['Clear Pod', 'Format Pod', 'Set Shipping mode'])(
  '%s does nothing unless the user confirms it',
  async (command) => {
    const podTest = await startPodTest();
    await podTest.runTimersUntil(podTest.store.dispatch(searchAndPair()));
    const given: string[] = [];
    simulatedPods.onCommand = (name) => given.push(name);
    const { run } = podCommands.find(({ name }) => name.endsWith(command)) ?? {};
    if (!run) throw new Error('The command should be there.');
    const work = podTest.store.dispatch(run());
    answerDialog('Cancel');
    await podTest.runTimersUntil(work);
    expect(given).toEqual([]);
    await podTest.end();
  },
);
