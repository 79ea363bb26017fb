import { PRODUCT_EDITORIAL, SET_EDITORIAL_SEEN, TREVANI_EDITORIAL } from '@/core/api/endpoints';
import type { Editorial } from '@/home/homeSlice';
import { sessionsOf } from '../season/Sessions';
import { changing } from './playerRequests';
import { type RouteModule, route, signedIn } from './RouteModule';

/** `cardType` says how a card is drawn, "1" to "8". */
const FIRST_MESSAGES: readonly Editorial[] = [
  {
    cardType: '2',
    isFTUCard: '1',
    tag: 'Coaching',
    title: 'Your coach between sessions',
    description: 'Play once with your pod, and the advice that fits your session comes here.',
  },
  {
    cardType: '2',
    isFTUCard: '1',
    tag: 'Coaching',
    title: 'Wear it high',
    description: 'The pod sits between your shoulder blades, where it sees the sky best.',
  },
];

const MESSAGES: readonly Editorial[] = [
  {
    cardType: '2',
    tag: 'Recovery',
    title: 'Two days to a match',
    description: 'Keep it short and sharp. What you run now will be missing on the pitch.',
  },
  {
    cardType: '2',
    tag: 'Speed',
    title: 'Sprint while you are fresh',
    description: 'Put your fastest runs at the beginning of a training, right after the warm-up.',
  },
  {
    cardType: '2',
    tag: 'Sleep',
    title: 'Eight hours are training too',
    description: 'Who sleeps an hour more before a match runs farther in its last quarter.',
  },
];

const NEWS: readonly Editorial[] = [
  {
    cardType: '2',
    tag: 'New',
    title: 'A vest for cold evenings',
    description: 'Long sleeves, the same pocket. In the shop from January.',
  },
  {
    cardType: '2',
    tag: 'Tip',
    title: 'Charge once a week',
    description: 'A full pod records five matches. The dock light turns green when it is done.',
  },
];

/** The home screen's coaching messages and product news, and that somebody has seen them to their end. */
export const homeRoutes: RouteModule = (server, state) => {
  const sessions = sessionsOf(state);
  server.post(
    route(TREVANI_EDITORIAL),
    signedIn(state, ({ playerId }) => (sessions.ofPlayer(playerId).length > 0 ? MESSAGES : FIRST_MESSAGES)),
  );
  server.post(
    route(PRODUCT_EDITORIAL),
    signedIn(state, () => NEWS),
  );
  server.patch(
    route(SET_EDITORIAL_SEEN),
    changing(state, () => ({ seen: true })),
  );
};
