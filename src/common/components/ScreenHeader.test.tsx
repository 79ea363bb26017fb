import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { scaleModerate } from 'ui-components';
import ScreenHeader from './ScreenHeader';

const renderHeader = (props: ComponentProps<typeof ScreenHeader>, top = 0) =>
  render(
    <SafeAreaProvider
      initialMetrics={{
        frame: { x: 0, y: 0, width: 390, height: 844 },
        insets: { top, bottom: 0, left: 0, right: 0 },
      }}
    >
      <ScreenHeader {...props} />
    </SafeAreaProvider>,
  );

test('a left icon replaces the left component, and the label of each icon button says what it does', () => {
  const goBack = jest.fn();
  renderHeader({
    headerText: 'Settings',
    leftIcon: 'icon24PxArrowLeftBack',
    leftIconFunc: goBack,
    leftComponent: <View testID="logo" />,
    rightIcon: 'icon24PxShare',
    rightAccessibilityLabel: 'Share',
    isRightDisabled: true,
  });
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  expect(goBack).toHaveBeenCalledTimes(1);
  expect(screen.queryByTestId('logo')).toBeNull();
  expect(screen.getByRole('button', { name: 'Share' })).toBeDisabled();
});

test('a hidden icon leaves only the title', () => {
  renderHeader({ headerText: 'Settings', leftIcon: 'icon24PxArrowLeftBack', isLeftHidden: true });
  expect(screen.queryByRole('button')).toBeNull();
  expect(screen.getByRole('header', { name: 'Settings' })).toBeVisible();
});

test.each([
  [0, scaleModerate(33)],
  [60, 69],
])('with a status bar of %d points the content starts at %d', (statusBar, expected) => {
  renderHeader({ headerText: 'Settings', style: { opacity: 0.9 } }, statusBar);
  const header = screen.UNSAFE_getByProps({ headerText: 'Settings' });
  expect(StyleSheet.flatten(header.findAllByType('View' as never)[0]?.props.style).paddingTop).toBe(expected);
});
