import { render } from '@testing-library/react-native';
import { createRef } from 'react';
import { Share, Text, View } from 'react-native';
import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import { setUserKiosk } from '@/core/kiosk';
import { reportedEvents } from '@/platform/memory/analyticsClient';
import { dismissDialog, shownDialog } from '@/platform/memory/systemDialog';
import { shareRef } from './shareRef';
import { shareText } from './shareText';

jest.mock('react-native-view-shot', () => ({ captureRef: async () => 'file:///card.jpg' }));

const card = createRef<View>();
const share = jest.spyOn(Share, 'share');

const titles = () => reportedEvents.map(({ title }) => title);

beforeEach(() => {
  reportedEvents.length = 0;
  share.mockReset();
  setUserKiosk(false);
  render(
    <View ref={card}>
      <Text>Card</Text>
    </View>,
  );
});

test.each([
  ['shared', { action: Share.sharedAction }, ['Share Opened', 'Share Component']],
  ['dismissed', { action: Share.dismissedAction }, ['Share Opened']],
] as const)('a picture that is %s', async (_end, answer, events) => {
  share.mockResolvedValue(answer);
  await shareRef(card.current, '', 'Trend', false, 'Trend');
  expect(share).toHaveBeenCalledWith({ url: 'file:///card.jpg', title: 'Trend' });
  expect(titles()).toEqual(events);
});

test('without a view, or for a kiosk user, no sheet opens', async () => {
  await shareRef(null, '', 'Trend');
  expect(titles()).toEqual(['Share Opened']);
  setUserKiosk(true);
  await shareRef(card.current, '', 'Trend');
  expect(titles()).toEqual(['Share Opened']);
  expect(share).not.toHaveBeenCalled();
});

test('a kiosk user who is offline reads that, and nothing is reported', async () => {
  setUserKiosk(true);
  const offline = jest.spyOn(ConnectivityManager.getInstance(), 'isOfflineModeOn').mockReturnValue(true);
  await shareRef(card.current, '', 'Trend');
  expect(shownDialog()?.title).toBe('Offline Mode');
  expect(titles()).toEqual([]);
  dismissDialog();
  offline.mockRestore();
});

test('a shared text tells the app that it went through', async () => {
  const onShared = jest.fn();
  share.mockResolvedValueOnce({ action: Share.dismissedAction });
  await shareText('Invite', 'Join us', '', onShared);
  share.mockResolvedValueOnce({ action: Share.sharedAction, activityType: 'mail' });
  await shareText('Invite', 'Join us', '', onShared);
  expect(onShared.mock.calls).toEqual([['mail']]);
});
