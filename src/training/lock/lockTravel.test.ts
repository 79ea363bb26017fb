import { lockTravel } from './lockTravel';

test.each([
  // The block begins 600 below the list's top: the content starts when that has scrolled away, then stands still.
  ['moves as fast as the list scrolls', 1000, 1600, { inputRange: [682, 1292], outputRange: [110, 720] }],
  [
    'starts at once in a block that nothing stands above',
    1000,
    900,
    { inputRange: [0, 543], outputRange: [110, 720] },
  ],
  [
    'keeps a rising range before anything was measured',
    1,
    0,
    { inputRange: [39, 40], outputRange: [40.07, 20.7] },
  ],
])('the lock %s', (_name, blockHeight, listHeight, expected) => {
  const { inputRange, outputRange } = lockTravel(blockHeight, listHeight);
  expect(inputRange.map(Math.round)).toEqual(expected.inputRange);
  expect(outputRange).toEqual(expected.outputRange.map((value) => expect.closeTo(value)));
});
