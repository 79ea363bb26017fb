import { MILLIS_IN_DAY } from '@/core/time/time';
import { changeLanguage } from '@/i18n/translate';
import { getTodayTrevaniMessage } from './getTodayTrevaniMessage';

afterEach(() => changeLanguage('en'));

/** A day on which every list of lines starts again with its first one. */
const DAY = 5 * 8 * 6 * 3 * MILLIS_IN_DAY;

it.each<[string, Parameters<typeof getTodayTrevaniMessage>, string]>([
  ['no match is planned', ['Mara', false, null, false], "Mara, when's your next session?"],
  [
    'no match is planned on a training day after a sync',
    ['Mara', true, null, true],
    "Mara, when's your next session?",
  ],
  ['it is match day', ['Mara', true, 0, false], 'Mara, you’ve got this.'],
  ['the match was played', ['Mara', false, 0, true], 'Good session today.'],
  ['the match is tomorrow, training or not', ['Mara', true, 1, true], 'Mara, get some rest.'],
  ['there is training', ['Mara', true, 3, false], 'Go hard, then go home.'],
  ['the training is done', ['Mara', true, 3, true], 'Good session today.'],
  ['a match is days away', ['Mara', false, 3, false], 'Mara, you’re back!'],
  ['it is unknown whether a match is planned', ['Mara', false, Number.NaN, false], 'Mara, you’re back!'],
  ['the player has no name', ['', false, 3, false], 'You’re back!'],
  [
    'the name contains characters that `replace` would interpret',
    ['$&', false, 3, false],
    '$&, you’re back!',
  ],
])('finds a line when %s', (_when, [name, isTrainingDay, daysToMatch, syncedToday], expected) => {
  expect(getTodayTrevaniMessage(name, isTrainingDay, daysToMatch, syncedToday, DAY)).toBe(expected);
});

it('shows another line each day, and starts again after the last one', () => {
  const lines = [0, 1, 2, 3].map((days) =>
    getTodayTrevaniMessage('Mara', false, 3, false, DAY + days * MILLIS_IN_DAY + 1),
  );
  expect(lines).toEqual([
    'Mara, you’re back!',
    'Welcome back, Mara!',
    'Mara, good to see you again!',
    'Mara, you’re back!',
  ]);
  expect(getTodayTrevaniMessage('', false, 3, false, DAY + MILLIS_IN_DAY)).toBe('Welcome back!');
});

it('uses the language that is set when the line is shown', () => {
  changeLanguage('de');
  expect(getTodayTrevaniMessage('Mara', false, 0, true, DAY)).toBe('Gute Session heute.');
});
