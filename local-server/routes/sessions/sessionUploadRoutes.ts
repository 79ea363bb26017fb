import type { FastifyReply, FastifyRequest } from 'fastify';
import { CLEAR_UPLOADS, SESSION_UPLOAD } from '@/core/api/endpoints';
import { readRecording } from '@/platform/pod/simulator/recordingFile';
import { fileOfForm } from '../../fileOfForm';
import { podsOf } from '../../Pods';
import type { Account } from '../../ServerState';
import { syncedSessionsOf } from '../../SyncedSessions';
import { type RouteModule, route, textOf, withAccount } from '../RouteModule';

const FORM_FIELD = 'temp.dat';
const BLOCK = 1024;

/** A newer pod's file: whole blocks between an opening and a closing one. */
const isWholeBlockFile = (bytes: Buffer) =>
  bytes.length % BLOCK === 0 &&
  bytes.toString('latin1', 0, 7) === '$Start:' &&
  bytes.toString('latin1', bytes.length - BLOCK, bytes.length - BLOCK + 6) === '$Stop:';

/** When the session of a file began, in milliseconds; null for a file that is not whole. */
const startOf = (bytes: Buffer, sessionNumber: number) =>
  isWholeBlockFile(bytes) ? sessionNumber * 1000 : (readRecording(bytes)?.startedAt ?? null);

/** Takes the uploads of pods' sessions. */
export const sessionUploadRoutes: RouteModule = (server, state) => {
  const sessions = syncedSessionsOf(state);
  const pods = podsOf(state);

  const store = ({ userId }: Account, { body, headers }: FastifyRequest, reply: FastifyReply) => {
    const podUuid = textOf(headers, 'deviceuuid');
    const sessionNumber = Number(headers.sessionnumber);
    const file = fileOfForm(body, headers['content-type']);
    const startedAt = file && startOf(file.bytes, sessionNumber);
    if (!pods.owned(userId, podUuid)) {
      return reply.status(403).send({ message: "The pod is not this user's" });
    }
    if (!file || file.field !== FORM_FIELD || file.name !== FORM_FIELD || !sessionNumber || !startedAt) {
      return reply.status(400).send({ message: 'The session did not arrive whole' });
    }
    const size = file.bytes.length;
    const { sessionId } = sessions.add({ userId, podUuid, sessionNumber, startedAt, size });
    return { sessionId };
  };

  server.post(
    route(SESSION_UPLOAD),
    withAccount(state, (account, request, reply) => {
      sessions.onArrival();
      const fault = sessions.faults.shift();
      if (!fault) {
        return store(account, request, reply);
      }
      if (fault.isStored) {
        store(account, request, reply);
      }
      if (!fault.answer) {
        request.raw.destroy();
        return reply.hijack();
      }
      return reply.status(fault.answer.status).type(fault.answer.type).send(fault.answer.body);
    }),
  );
  server.put(
    route(SESSION_UPLOAD),
    withAccount(state, (_account, { headers }) => {
      sessions.addNumber(textOf(headers, 'deviceuid'), Number(headers.sessionnumber));
      return {};
    }),
  );
  server.patch(
    route(CLEAR_UPLOADS),
    withAccount(state, ({ userId }) => {
      for (const { uuid } of pods.ofUser(userId)) {
        sessions.resetNumbers(uuid);
      }
      return { cleared: true };
    }),
  );
};
