import fastify from 'fastify';
import { accountRoutes } from './routes/accountRoutes';
import { attentionRoutes, attentionSwitches } from './routes/attentionRoutes';
import { benchmarkRoutes } from './routes/benchmarkRoutes';
import { calendarRoutes } from './routes/calendarRoutes';
import { contentRoutes, contentService } from './routes/contentRoutes';
import { externalServiceRoutes } from './routes/externalServiceRoutes';
import { helpRoutes } from './routes/helpRoutes';
import { homeRoutes } from './routes/homeRoutes';
import { leaderboardRoutes } from './routes/leaderboardRoutes';
import { liveDeviceRoutes } from './routes/liveDeviceRoutes';
import { planRoutes } from './routes/planRoutes';
import { podRoutes } from './routes/podRoutes';
import { profileRoutes } from './routes/profileRoutes';
import type { RouteModule } from './routes/RouteModule';
import { sessionDetailsRoutes } from './routes/sessionDetailsRoutes';
import { sessionRoutes } from './routes/sessionRoutes';
import { sessionUploadRoutes } from './routes/sessionUploadRoutes';
import { settingsRoutes } from './routes/settingsRoutes';
import { squadRoutes } from './routes/squadRoutes';
import { systemRoutes } from './routes/systemRoutes';
import { teamRoutes } from './routes/teamRoutes';
import { trainingPlanRoutes } from './routes/trainingPlanRoutes';
import { trendRoutes } from './routes/trendRoutes';
import type { ServerState } from './ServerState';

/** One module for each subject of the app. */
const APP_SERVER: readonly RouteModule[] = [
  systemRoutes,
  accountRoutes,
  profileRoutes,
  podRoutes,
  sessionUploadRoutes,
  sessionRoutes,
  sessionDetailsRoutes,
  calendarRoutes,
  planRoutes,
  trainingPlanRoutes,
  trendRoutes,
  leaderboardRoutes,
  benchmarkRoutes,
  teamRoutes,
  squadRoutes,
  liveDeviceRoutes,
  homeRoutes,
  contentRoutes,
  helpRoutes,
  settingsRoutes,
  attentionRoutes,
];

/** Half an hour of a pod's recording is about one megabyte. */
const LARGEST_BODY = 64 * 1024 * 1024;

/** The app server's stand-in, with the services beside it. It listens when its caller says so. */
export const createServer = (state: ServerState) => {
  const server = fastify({ bodyLimit: LARGEST_BODY, forceCloseConnections: true });

  // The development server sends the app from another port.
  server.addHook('onRequest', async (request, reply) => {
    reply.headers({
      'Access-Control-Allow-Origin': request.headers.origin ?? '*',
      'Access-Control-Allow-Headers': request.headers['access-control-request-headers'] ?? '*',
      'Access-Control-Allow-Methods': 'GET, POST, PUT, PATCH, DELETE',
    });
  });
  server.options('/*', async (_request, reply) => reply.status(204).send());

  // Files and forms arrive as they are sent; who needs their parts takes them apart.
  server.addContentTypeParser('*', { parseAs: 'buffer' }, (_request, body, done) => done(null, body));
  // An empty body says that it is JSON too.
  server.addContentTypeParser('application/json', { parseAs: 'string' }, (_request, body, done) => {
    try {
      done(null, body === '' ? {} : JSON.parse(String(body)));
    } catch {
      done(Object.assign(new Error('The body is not JSON'), { statusCode: 400 }));
    }
  });

  externalServiceRoutes(server, state);
  contentService(server);
  attentionSwitches(server, state);
  server.register(
    async (api) => {
      for (const addRoutes of APP_SERVER) {
        addRoutes(api, state);
      }
    },
    { prefix: '/api' },
  );
  return server;
};
