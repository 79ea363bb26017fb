import { PRODUCT_EDITORIAL, SET_EDITORIAL_SEEN, TREVANI_EDITORIAL } from '@/core/api/endpoints';
import type { Editorial } from '@/training/editorials/Editorial';
import { sessionsOf } from '../../season/Sessions';
import { withWriteAccess } from '../playerRequests';
import { type RouteModule, route, withAccount } from '../RouteModule';

/** The messages for a player without sessions. `cardType` says how a card is drawn, "1" to "8". */
const FIRST_MESSAGES: readonly Editorial[] = [
  {
    cardType: '2',
    isFTUCard: '1',
    tag: 'Coaching',
    title: 'Your coach between sessions',
    description: 'Play once with your pod. Advice for your session then appears here.',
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
    cardType: '5',
    tag: 'Recovery',
    // The app does not show the underscore at the beginning.
    title: '_The last two days before a match',
    description: 'Keep it short and sharp, and save your energy for the match.',
    imageUrl: 'HomeSmart29.jpg',
  },
  {
    cardType: '6',
    title: 'Sprint while you are fresh',
    description: 'Put your fastest runs at the beginning of a training, right after the warm-up.',
    imageUrl: 'Sprinting1.jpg',
  },
  {
    cardType: '4',
    description:
      'Sleep is training too. Players who sleep an hour longer before a match run farther in its last quarter.',
    imageUrl: 'Sleep2.jpg',
  },
  {
    cardType: '2',
    tag: 'Nutrition',
    title: 'Eat before you are hungry',
    description: 'A sandwich in the changing room does more for your legs than a large dinner at ten.',
  },
];

const NEWS: readonly Editorial[] = [
  {
    cardType: '8',
    title: 'A vest for cold evenings',
    description: 'Long sleeves, the same pocket for your pod. In the shop from January.',
    imageUrl: 'HomePodFTU8.jpg',
  },
  {
    cardType: '4',
    description:
      'Charge once a week. A full pod records five matches, and its light turns green when it is done.',
    imageUrl: 'HomePodFTU7.jpg',
  },
];

/** The home screen's coaching messages and product news, and the report that a user has seen them all. */
export const editorialRoutes: RouteModule = (server, state) => {
  const sessions = sessionsOf(state);
  server.post(
    route(TREVANI_EDITORIAL),
    withAccount(state, ({ playerId }) =>
      sessions.ofPlayer(playerId).length > 0 ? MESSAGES : FIRST_MESSAGES,
    ),
  );
  server.post(
    route(PRODUCT_EDITORIAL),
    withAccount(state, () => NEWS),
  );
  server.patch(
    route(SET_EDITORIAL_SEEN),
    withWriteAccess(state, () => ({ seen: true })),
  );
};
