import { INITIAL_STATE } from '@/pod/podSlice';
import { batteryAnswer, folderAnswer, modeAnswer } from './podAnswers';

test.each([
  [modeAnswer, { rawPodMode: 7 }, 'ACTIVE RECORDING (7)'],
  [modeAnswer, { rawPodMode: 12 }, 'Unrecognised mode (12)'],
  [modeAnswer, { rawPodMode: 0 }, 'Pod mode call failed'],
  [folderAnswer, { activeFolderNumber: 26 }, '26 (1a)'],
  [folderAnswer, { activeFolderNumber: 0 }, 'Active folder call failed'],
  [batteryAnswer, { batteryLevel: 84 }, 'Battery Level: 84%'],
  [batteryAnswer, { batteryLevel: null }, 'Battery check Failed'],
])('%p tells of %j: %s', (answerOf, state, message) => {
  expect(answerOf({ ...INITIAL_STATE, ...state }).message).toBe(message);
});
