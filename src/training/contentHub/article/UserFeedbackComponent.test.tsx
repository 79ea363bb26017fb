import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { UserFeedbackComponent } from './UserFeedbackComponent';

test('a second tap on the same thumb sends the rating again only if it was not saved', async () => {
  const send = jest.fn().mockResolvedValue(true).mockResolvedValueOnce(false);
  render(<UserFeedbackComponent initialValue={null} onFeedbackChange={send} />);
  for (const thumb of [
    'This was helpful!',
    'This was helpful!',
    'This was helpful!',
    'This was not helpful!',
  ]) {
    await act(async () => fireEvent.press(screen.getByLabelText(thumb)));
  }
  expect(send.mock.calls).toEqual([[true], [true], [false]]);
});
