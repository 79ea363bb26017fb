import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { ADD_DAY_CARDS_TO_CALENDAR } from '@/calendar/calendarSlice';
import { dayCardsOf } from '@/calendar/DayCards';
import { check } from '@/core/data/check';
import { getToday, MILLIS_IN_DAY } from '@/core/time/time';
import { DayPage } from './DayPage';

const today = getToday();

const planned = { plannedSessionId: 1, time: today / 1000, sessionType: '0' };
const uploaded = { sessionId: 7, startTime: today, sessionType: 0, title: 'Rondo', hasBeenSetUp: 0 };

const show = (day: number, answer?: object) => {
  const store = createAppStore();
  const tryAgain = jest.fn();
  const cards = answer && check(dayCardsOf(day), answer);
  if (cards) {
    store.dispatch(ADD_DAY_CARDS_TO_CALENDAR([cards]));
  }
  render(
    <Provider store={store}>
      <DayPage day={day} load={{ status: 'failed', tryAgain }} selectedSessionId={undefined} />
    </Provider>,
  );
  return tryAgain;
};

test('a day that could not be loaded offers to try again, unless it is known from before', () => {
  const tryAgain = show(today);
  fireEvent.press(screen.getByText(/try again/i));
  expect(tryAgain).toHaveBeenCalled();
  show(today, { plannedSessions: [planned] });
  screen.getByText('Training Day');
  expect(screen.queryByText(/try again/i)).toBeNull();
});

test('what was played hides what was planned', () => {
  show(today, { cards: [uploaded], plannedSessions: [planned] });
  screen.getByText('Uncategorized');
  expect(screen.queryByText('Training Day')).toBeNull();
});

test('an empty day invites to plan, unless it has passed', () => {
  show(today + MILLIS_IN_DAY, { squadCards: [{ squadId: 415, startTime: today, hasBeenSetUp: 0 }] });
  screen.getByText('Add Sessions and Training Plans');
  show(today - MILLIS_IN_DAY, {});
  expect(screen.queryByText('Add Sessions and Training Plans')).toBeNull();
});
