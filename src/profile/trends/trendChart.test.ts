import { axisLabels, lastDays, monthStarts, pointsOf } from './trendChart';

const TODAY = Date.UTC(2019, 7, 30);

test('the chart shows the first figure of each day, and leaves out days before its time frame', () => {
  const days = lastDays(TODAY, 30);
  const sessions = [
    { dayStartTime: '2019-07-31', distance: 9 },
    { dayStartTime: '2019-08-15', distance: 7.2 },
    { dayStartTime: '2019-08-15', distance: 3 },
    { dayStartTime: '2019-08-30', topSpeed: 8 },
  ];
  expect(pointsOf({ sessions }, 'distance', days)).toEqual([{ at: 14, value: 7.2 }]);
  expect(monthStarts(days)).toEqual([0]);
});

test('the axis shows five days for a month, and names of months for a year', () => {
  expect(axisLabels(lastDays(TODAY, 30))).toEqual([
    { at: 0, text: '01\nAUG' },
    { at: 7, text: '08\nAUG' },
    { at: 14, text: '15\nAUG' },
    { at: 22, text: '23\nAUG' },
    { at: 29, text: '30\nAUG' },
  ]);
  expect(axisLabels(lastDays(TODAY, 365)).map(({ text }) => text.trim())).toEqual([
    'Sep',
    'Nov',
    'Mar',
    'May',
    'Aug',
  ]);
});
