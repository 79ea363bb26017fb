import fastify from 'fastify';
import { refuseIncompleteRequests } from './refuseIncompleteRequests';
import { accountRoutes } from './routes/account/accountRoutes';
import { profileRoutes } from './routes/account/profileRoutes';
import { settingsRoutes } from './routes/account/settingsRoutes';
import { externalServiceRoutes } from './routes/externalServiceRoutes';
import { benchmarkRoutes } from './routes/figures/benchmarkRoutes';
import { leaderboardRoutes } from './routes/figures/leaderboardRoutes';
import { trendRoutes } from './routes/figures/trendRoutes';
import { attentionRoutes } from './routes/home/attentionRoutes';
import { attentionSwitches } from './routes/home/attentionSwitches';
import { contentRoutes, contentService } from './routes/home/contentRoutes';
import { helpRoutes } from './routes/home/helpRoutes';
import { homeRoutes } from './routes/home/homeRoutes';
import { liveDeviceRoutes } from './routes/liveDeviceRoutes';
import { podRoutes } from './routes/podRoutes';
import type { RouteModule } from './routes/RouteModule';
import { calendarRoutes } from './routes/sessions/calendarRoutes';
import { planRoutes } from './routes/sessions/planRoutes';
import { sessionDetailsRoutes } from './routes/sessions/sessionDetailsRoutes';
import { sessionRoutes } from './routes/sessions/sessionRoutes';
import { sessionUploadRoutes } from './routes/sessions/sessionUploadRoutes';
import { systemRoutes } from './routes/systemRoutes';
import { invitationRoutes } from './routes/teams/invitationRoutes';
import { ownerInviteRoutes } from './routes/teams/ownerInviteRoutes';
import { squadDayRoutes } from './routes/teams/squadDayRoutes';
import { squadRoutes } from './routes/teams/squadRoutes';
import { teamPictureRoutes } from './routes/teams/teamPictures';
import { teamRoutes } from './routes/teams/teamRoutes';
import { trainingPlanRoutes } from './routes/trainingPlanRoutes';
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
  ownerInviteRoutes,
  invitationRoutes,
  teamPictureRoutes,
  squadDayRoutes,
  liveDeviceRoutes,
  homeRoutes,
  contentRoutes,
  helpRoutes,
  settingsRoutes,
  attentionRoutes,
];

const PREFIX = '/api';

/** Half an hour of a pod's recording is about one megabyte. */
const LARGEST_BODY = 64 * 1024 * 1024;

/** The simulated app server and the external services that the app uses. The caller starts listening. */
export const createServer = (state: ServerState) => {
  const server = fastify({ bodyLimit: LARGEST_BODY, forceCloseConnections: true });

  // Files and forms arrive unparsed; the routes that need their parts use `readForm`.
  server.addContentTypeParser('*', { parseAs: 'buffer' }, (_request, body, done) => done(null, body));
  // The app also sends empty bodies with the content type of JSON.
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
      refuseIncompleteRequests(api, PREFIX);
      for (const addRoutes of APP_SERVER) {
        addRoutes(api, state);
      }
    },
    { prefix: PREFIX },
  );
  return server;
};
