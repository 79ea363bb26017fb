import type { Browser } from 'playwright-core';
import { type Figure, leastOf } from './figures';
import { measureFirstVisit } from './measureFirstVisit';
import { measureLongVisit } from './measureLongVisit';

const ROUNDS = 5;

/** What a signed-in player notices. Times are divided by `bare`, the bare app's time to its first scene. */
export const visitFigures = async (browser: Browser, folder: string, bare: number): Promise<Figure[]> => {
  const rounds: Awaited<ReturnType<typeof measureFirstVisit>>[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    rounds.push(await measureFirstVisit(browser, folder));
  }
  const { list, days, months, changes, heap } = await measureLongVisit(browser, folder);
  const drawn = (what: string, name: keyof (typeof rounds)[number], target: number): Figure => ({
    what,
    value: leastOf(rounds, name),
    unit: 'ms',
    bare,
    target,
  });
  const blocked = (what: string, value: number): Figure => ({ what, value, unit: 'ms', bare, target: 0.12 });
  return [
    {
      what: 'Missing when the splash screen closes',
      value: leastOf(rounds, 'missingCards'),
      unit: 'cards',
      target: 0,
    },
    drawn('Calendar, from the tap', 'calendar', 0.3),
    drawn('A day that was seen before, from the tap', 'seenDay', 0.12),
    drawn("A session's details, from the tap", 'details', 0.3),
    drawn('Profile, from the tap', 'profile', 0.3),
    drawn('Leaderboard, from the tap', 'leaderboards', 0.3),
    drawn('Longest block: another range of the trend', 'trend', 0.1),
    blocked('Longest block: scrolling 500 sessions', list),
    blocked('Longest block: swiping through 60 days', days),
    blocked('Longest block: swiping through 12 months', months),
    { what: 'Coming back to the home screen', value: changes, unit: 'changes', target: 0 },
    { what: 'Heap after 20 more sessions', value: heap, unit: 'MB', target: 1 },
  ];
};
