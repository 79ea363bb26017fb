import fastify from 'fastify';
import { refuseIncompleteRequests } from './refuseIncompleteRequests';
import { accountRoutes } from './routes/account/accountRoutes';
import { profileRoutes } from './routes/account/profileRoutes';
import { settingsRoutes } from './routes/account/settingsRoutes';
import { attentionRoutes } from './routes/attention/attentionRoutes';
import { attentionSwitches } from './routes/attention/attentionSwitches';
import { externalServiceRoutes } from './routes/externalServiceRoutes';
import { benchmarkRoutes } from './routes/figures/benchmarkRoutes';
import { leaderboardRoutes } from './routes/figures/leaderboardRoutes';
import { trendRoutes } from './routes/figures/trendRoutes';
import { helpRoutes } from './routes/helpRoutes';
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
import { articleRatingRoutes, articleService } from './routes/training/articleRoutes';
import { editorialRoutes } from './routes/training/editorialRoutes';
import { trainingPlanRoutes } from './routes/training/trainingPlanRoutes';
import type { ServerState } from './ServerState';

/** The routes of the app server, by subject. */
const APP_ROUTES: readonly RouteModule[] = [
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
  editorialRoutes,
  articleRatingRoutes,
  helpRoutes,
  settingsRoutes,
  attentionRoutes,
];

const PREFIX = '/api';

/** In bytes. Half an hour of a pod's recording is about one megabyte. */
const MAX_BODY_SIZE = 64 * 1024 * 1024;

/** The simulated app server and the external services that the app uses. The caller starts listening. */
export const createServer = (state: ServerState) => {
  const server = fastify({ bodyLimit: MAX_BODY_SIZE, forceCloseConnections: true });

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
  articleService(server);
  attentionSwitches(server, state);
  server.register(
    async (api) => {
      refuseIncompleteRequests(api, PREFIX);
      for (const addRoutes of APP_ROUTES) {
        addRoutes(api, state);
      }
    },
    { prefix: PREFIX },
  );
  return server;
};
