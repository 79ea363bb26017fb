import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { createRef } from 'react';
import { Share, Text, View } from 'react-native';
import { MainButton } from '@/common/buttons/MainButton';
import CardContainer from '@/common/cards/CardContainer';
import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import { setUserKiosk } from '@/core/kiosk';
import { reportedEvents } from '@/platform/memory/analyticsClient';
import { dismissDialog, shownDialog } from '@/platform/memory/systemDialog';
import { shareRef } from './shareRef';
import { shareText } from './shareText';

const mockTakePicture = jest.fn(async () => 'file:///card.jpg');
jest.mock('react-native-view-shot', () => ({ captureRef: () => mockTakePicture() }));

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
  ['shares it', { action: Share.sharedAction }, ['Share Opened', 'Share Component']],
  ['closes the share sheet', { action: Share.dismissedAction }, ['Share Opened']],
] as const)(
  'a picture is offered for sharing, and analytics report what happened when the user %s',
  async (_case, answer, events) => {
    share.mockResolvedValue(answer);
    await shareRef(card.current, '', 'Trend', false, 'Trend');
    expect(share).toHaveBeenCalledWith({ url: 'file:///card.jpg', title: 'Trend' });
    expect(titles()).toEqual(events);
  },
);

test('the share sheet does not open without a view or for a kiosk user', async () => {
  await shareRef(null, '', 'Trend');
  expect(titles()).toEqual(['Share Opened']);
  setUserKiosk(true);
  await shareRef(card.current, '', 'Trend');
  expect(titles()).toEqual(['Share Opened']);
  expect(share).not.toHaveBeenCalled();
});

test('a kiosk user who is offline gets the offline alert, and nothing is reported', async () => {
  setUserKiosk(true);
  const offline = jest.spyOn(ConnectivityManager.getInstance(), 'isOfflineModeOn').mockReturnValue(true);
  await shareRef(card.current, '', 'Trend');
  expect(shownDialog()?.title).toBe('Offline Mode');
  expect(titles()).toEqual([]);
  dismissDialog();
  offline.mockRestore();
});

test('sharing a text reports the app that the user shared it with', async () => {
  const onShared = jest.fn();
  share.mockResolvedValueOnce({ action: Share.dismissedAction });
  await shareText('Invite', 'Join us', '', onShared);
  share.mockResolvedValueOnce({ action: Share.sharedAction, activityType: 'mail' });
  await shareText('Invite', 'Join us', '', onShared);
  expect(onShared.mock.calls).toEqual([['mail']]);
});

test("a card's picture shows its texts, but not its buttons", async () => {
  share.mockResolvedValue({ action: Share.dismissedAction });
  const label = 'DETAILS';
  render(
    <CardContainer shareable title="Match">
      <Text>9.62 km</Text>
      <MainButton secondary onPress={jest.fn()}>
        {label}
      </MainButton>
    </CardContainer>,
  );
  const areShown = () => ['9.62 km', label].map((text) => screen.queryByText(text) !== null);
  let shownInPicture: boolean[] = [];
  mockTakePicture.mockImplementationOnce(async () => {
    shownInPicture = areShown();
    return 'file:///card.jpg';
  });
  fireEvent.press(screen.getByRole('button', { name: /share/i }));
  await waitFor(() => expect(share).toHaveBeenCalled());
  expect(shownInPicture).toEqual([true, false]);
  await waitFor(() => expect(areShown()).toEqual([true, true]));
});
