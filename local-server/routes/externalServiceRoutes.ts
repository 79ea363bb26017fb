import type { FastifyInstance } from 'fastify';
import type { ServerState } from '../ServerState';
import { textOf } from './RouteModule';

const page = (title: string) => `<!doctype html>
<html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>body{font:17px/1.6 system-ui;margin:24px;max-width:36em}h1{font-size:24px}</style>
<h1>${title}</h1>
<p>This page stands in for the one on the maker's web site. A build names the real address.</p></html>`;

const PAGES: Readonly<Record<string, string>> = {
  store: 'Web shop',
  support: 'Support',
  privacy: 'Privacy policy',
  terms: 'Terms and conditions',
  licence: 'Licence agreement',
};

/**
 * The services that the app uses besides its own server: routing, location and web pages. The articles' service is
 * in `training/articleRoutes.ts`.
 */
export const externalServiceRoutes = (server: FastifyInstance, state: ServerState) => {
  server.get('/routing/:stage/v1/server/2/:key', async ({ params, headers, protocol, host }, reply) => {
    if (!headers['x-auth']) {
      return reply.status(401).send({ message: 'x-auth is missing' });
    }
    const isKnown = state.accountOfEmail(textOf(params, 'key')) !== undefined;
    return { domain: isKnown ? `${protocol}://${host}` : '', apiFolder: isKnown ? 'api' : '' };
  });
  server.get('/location/json', async () => ({ country: 'IE' }));
  // The link to a shared article opens the article in the app, in this browser.
  server.get('/pages/article/:id', async ({ params }, reply) =>
    reply.redirect(`/#/clubhouse/article/${encodeURIComponent(textOf(params, 'id'))}`),
  );
  server.get('/pages/:name', async ({ params }, reply) => {
    const title = PAGES[textOf(params, 'name')];
    return title ? reply.type('text/html').send(page(title)) : reply.callNotFound();
  });
};
