import type { FastifyReply, FastifyRequest } from 'fastify';
import { CALENDAR_SESSION_DAYS, CLEAR_UPLOADS, SESSION_LATEST, SESSION_UPLOAD } from '@/core/api/endpoints';
import { readRecording } from '@/platform/pod/recordingFile';
import { fileOfForm } from '../fileOfForm';
import { podsOf } from '../Pods';
import type { Account } from '../ServerState';
import { type SyncedSession, syncedSessionsOf } from '../SyncedSessions';
import { type RouteModule, route, signedIn, textOf } from './RouteModule';

const FORM_FIELD = 'temp.dat';
const BLOCK = 1024;
const SECONDS_IN_DAY = 86_400;

/** A newer pod's file: whole blocks between an opening and a closing one. */
const isWholeBlockFile = (bytes: Buffer) =>
  bytes.length % BLOCK === 0 &&
  bytes.toString('latin1', 0, 7) === '$Start:' &&
  bytes.toString('latin1', bytes.length - BLOCK, bytes.length - BLOCK + 6) === '$Stop:';

/** When the session of a file began, in milliseconds; null for a file that is not whole. */
const startOf = (bytes: Buffer, sessionNumber: number) =>
  isWholeBlockFile(bytes) ? sessionNumber * 1000 : (readRecording(bytes)?.startedAt ?? null);

const dayOf = ({ startedAt }: SyncedSession) => {
  const seconds = Math.floor(startedAt / 1000);
  return seconds - (seconds % SECONDS_IN_DAY);
};

/** Takes what comes off the pods, and tells what has come. */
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
    signedIn(state, (account, request, reply) => {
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
    signedIn(state, (_account, { headers }) => {
      sessions.noteNumber(textOf(headers, 'deviceuid'), Number(headers.sessionnumber));
      return {};
    }),
  );
  server.patch(
    route(CLEAR_UPLOADS),
    signedIn(state, ({ userId }) => {
      for (const { uuid } of pods.ofUser(userId)) {
        sessions.forgetNumbers(uuid);
      }
      return { cleared: true };
    }),
  );

  server.get(
    route(CALENDAR_SESSION_DAYS),
    signedIn(state, ({ userId }, { params }) => ({
      sessionDays: [...new Set(sessions.ofUser(userId).map(dayOf))]
        .filter(
          (day) =>
            day >= Number(textOf(params, 'fromTimestamp')) && day <= Number(textOf(params, 'toTimestamp')),
        )
        .map((dayStart) => ({ dayStart, uploadedSessionTypes: '0' })),
    })),
  );
  server.get(
    route(SESSION_LATEST),
    signedIn(state, ({ userId }) => {
      const latest = sessions
        .ofUser(userId)
        .sort((a, b) => a.startedAt - b.startedAt)
        .at(-1);
      return { latestSession: latest && { sessionId: latest.sessionId, startTime: latest.startedAt } };
    }),
  );
};
