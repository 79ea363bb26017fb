import { render } from '@testing-library/react-native';
import { Text } from 'react-native';
import { isStrayTap } from '@/platform/controls/strayTaps';
import { AbsoluteModal } from './AbsoluteModal';

test('the second tap of a double tap does not close what the first one opened', () => {
  const tapAt = (at: number) => isStrayTap({ at, x: 20, y: 100 });
  expect(tapAt(1000)).toBe(false);
  render(
    <AbsoluteModal dismissPress={() => {}}>
      <Text>Lions</Text>
    </AbsoluteModal>,
  );
  expect(tapAt(1300)).toBe(true);
});
