import { GET_INFO_MESSAGES } from '@/core/api/endpoints';
import { infoSections } from '../data/infoSections';
import { type RouteModule, route, textOf } from './RouteModule';

/** Texts that explain a metric or a card: `infomessages?infoGroupKey=…`, a list of sections. */
export const helpRoutes: RouteModule = (server) => {
  server.get(route(GET_INFO_MESSAGES), async ({ query }) => {
    const key = textOf(query, 'infoGroupKey');
    return Object.hasOwn(infoSections, key) ? infoSections[key] : [];
  });
};
