import type { FastifyRequest } from 'fastify';

/**
 * The beginning of a link into the app that asked for it. Only browsers name their page in a request, so any other
 * request comes from a phone.
 */
export const appAddress = ({ headers: { origin, referer } }: FastifyRequest) => {
  const page = origin ?? (referer && new URL(referer).origin);
  return page ? `${page}/#/` : 'runvik://';
};
