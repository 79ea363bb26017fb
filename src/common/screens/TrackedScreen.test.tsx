import { render } from '@testing-library/react-native';
import { reportedEvents } from '@/platform/memory/analyticsClient';
import TrackedScreen from './TrackedScreen';

test('a visit is reported once, except on screens that report it themselves', () => {
  const { rerender } = render(<TrackedScreen name="settings">{null}</TrackedScreen>);
  rerender(<TrackedScreen name="other">{null}</TrackedScreen>);
  render(<TrackedScreen name="homeScreen">{null}</TrackedScreen>);
  render(
    <TrackedScreen name="Ann" profileData={{ displayName: 'Ann' }}>
      {null}
    </TrackedScreen>,
  );
  expect(reportedEvents.map(({ title }) => title)).toEqual(['Entered settings']);
});
