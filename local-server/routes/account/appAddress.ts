import type { FastifyRequest } from 'fastify';

/** Links lead into the app that asked for them. Only browsers say where they come from. */
export const appAddress = ({ headers: { origin, referer } }: FastifyRequest) => {
  const page = origin ?? (referer && new URL(referer).origin);
  return page ? `${page}/#/` : 'runvik://';
};
