import { getLocalTime, MILLIS_IN_DAY } from '@/core/time/time';
import { translate } from '@/i18n/translate';

type Lines = readonly (() => string)[];

/** Each line is a function that translates it when it is shown, so that it follows the app's language. */
const NO_MATCH_PLANNED: Lines = [
  () => `:name, ${translate("trevaniUtil.when's your next session?")}`,
  () => `:name, ${translate('trevaniUtil.training soon?')}`,
  () => translate('trevaniUtil.Remember to schedule your next session'),
  () => `:name, ${translate('trevaniUtil.when are you playing again?')}`,
  () => `${translate("trevaniUtil.Why don't you setup your next session")}, :name`,
];

const SESSION_DONE: Lines = [() => translate('trevaniUtil.Good session today')];

const MATCH_DAY: Lines = [
  () => `:name, ${translate('trevaniUtil.you’ve got this')}`,
  () => translate('trevaniUtil.Don’t forget your boots'),
  () => `${translate('trevaniUtil.Big day today')}, :name.`,
  () => `:name, ${translate('trevaniUtil.today’s the day')}`,
  () => translate('trevaniUtil.Get your head in the game'),
  () => translate('trevaniUtil.Who can stop you?'),
  () => `${translate('trevaniUtil.Enjoy it out there')}, :name`,
  () => `:name, ${translate('trevaniUtil.hold your nerve')}`,
];

const DAY_BEFORE_MATCH: Lines = [
  () => `:name, ${translate('trevaniUtil.get some rest')}`,
  () => translate('trevaniUtil.Sleep is for winners'),
  () => translate('trevaniUtil.Hit the pillow'),
  () => translate('trevaniUtil.Sleep is a game changer'),
  () => `${translate('trevaniUtil.Big day tomorrow')}, :name`,
  () => translate('trevaniUtil.Get your beauty sleep'),
];

const TRAINING_DAY: Lines = [
  () => translate('trevaniUtil.Go hard, then go home'),
  () => translate('trevaniUtil.Ready to put it in the effort?'),
  () => translate('trevaniUtil.Are we training today?'),
  () => translate('trevaniUtil.Run like the wind'),
  () => translate('trevaniUtil.Ready to give it your all?'),
  () => translate('trevaniUtil.Training today?'),
];

const WELCOME_BACK: Lines = [
  () => `:name, ${translate('trevaniUtil.you’re back!')}`,
  () => `${translate('trevaniUtil.Welcome back')}, :name!`,
  () => `:name, ${translate('trevaniUtil.good to see you again!')}`,
];

/**
 * Stands for the days to the next match while the plans are unknown. It equals no number, so the message then says
 * nothing about a match.
 */
export const UNKNOWN_DAYS = Number.NaN;

const linesFor = (isTrainingDay: boolean, daysToMatch: number | null, syncedToday: boolean) => {
  if (daysToMatch === null) {
    return NO_MATCH_PLANNED;
  }
  if (daysToMatch === 0) {
    return syncedToday ? SESSION_DONE : MATCH_DAY;
  }
  if (daysToMatch === 1) {
    return DAY_BEFORE_MATCH;
  }
  if (isTrainingDay) {
    return syncedToday ? SESSION_DONE : TRAINING_DAY;
  }
  return WELCOME_BACK;
};

const withName = (line: string, name: string) => {
  if (name) {
    // The name is passed as a function, because `replace` would interpret characters such as "$&" in a string.
    return line.replace(':name', () => name);
  }
  const nameless = line.replace(/:name, |, :name/, '');
  return nameless.charAt(0).toUpperCase() + nameless.slice(1);
};

/** Returns the message that greets the player today. `daysToMatch` is null if no match is planned. */
export const getTodayTrevaniMessage = (
  name: string,
  isTrainingDay: boolean,
  daysToMatch: number | null = null,
  syncedToday = false,
  localTime = getLocalTime(),
) => {
  const lines = linesFor(isTrainingDay, daysToMatch, syncedToday);
  const line = lines[Math.floor(localTime / MILLIS_IN_DAY) % lines.length];
  return withName(line?.() ?? '', name.trim());
};
