import {
  COUNTRIES,
  GAMEFORMATS_SPORT,
  GET_POSITIONS,
  GET_SPORTS,
  GET_SUBPOSITIONS,
  GET_SUBPOSITIONS_FORMATION,
  GET_SUBPOSITIONS_SPORT,
  STORE_LINK,
  SYSTEM_DEVICE_OPTIONS,
  SYSTEM_NO_DEVICE_DATA,
  SYSTEM_SETTINGS,
  SYSTEM_STATUS,
} from '@/core/api/endpoints';
import { countries } from '../data/countries';
import { podFeatures } from '../data/podFeatures';
import { formation, positions, subPositions, subPositionsOf } from '../data/positions';
import { gameFormats, onlyGameFormat, SOCCER, sports } from '../data/sports';
import { type RouteModule, route, textOf } from './RouteModule';

/** System settings, sports, game formats and positions. */
export const systemRoutes: RouteModule = (server) => {
  server.get(route(SYSTEM_STATUS), async () => ({ status: 'up' }));
  server.get(route(SYSTEM_SETTINGS), async ({ protocol, host }) => ({
    notificationPollingInterval: 30,
    inviteHostAddress: `${protocol}://${host}/pages`,
  }));
  server.get(route(STORE_LINK), async ({ protocol, host }) => ({
    purchaseRunvikLink: `${protocol}://${host}/pages/store`,
  }));
  server.get(route(SYSTEM_DEVICE_OPTIONS), async () => ({
    podCarouselData: podFeatures,
    podAppDescriptionCarouselData: [],
    deviceCompareData: [],
  }));
  server.get(route(SYSTEM_NO_DEVICE_DATA), async () => ({
    welcomeCards: [],
    aboutRunvikCards: [],
    getStartedCards: [],
  }));

  server.get(route(COUNTRIES), async () => countries);
  server.get(route(GET_SPORTS), async () => sports);
  server.get(route(GET_POSITIONS), async () => positions);
  server.get(route(GET_SUBPOSITIONS), async () => subPositions);
  server.get(route(GET_SUBPOSITIONS_FORMATION), async () => formation);
  server.get(route(GET_SUBPOSITIONS_SPORT), async ({ params }) =>
    subPositionsOf(Number(textOf(params, 'sportId'))).map(({ subPosition, ...place }) => ({
      ...place,
      position: subPosition,
    })),
  );
  server.get(route(GAMEFORMATS_SPORT), async ({ params }) =>
    Number(textOf(params, 'sportId')) === SOCCER ? gameFormats : onlyGameFormat,
  );
};
