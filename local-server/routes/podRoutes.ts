import {
  FIRMWARE,
  FIRMWARE_LATEST_VERSION,
  LAST_UPLOADED,
  LOG_FACTORY_RESET,
  POD,
  POD_LOGS,
  TURN_OFF_FORCE_POD_UPDATE,
  UNPAIR_POD,
  UPDATE_FIRMWARE,
  UPDATE_FLIGHT_MODE,
  UPLOADED_SESSIONS,
} from '@/core/api/endpoints';
import { podsOf, type RegisteredPod } from '../Pods';
import type { Account } from '../ServerState';
import { syncedSessionsOf } from '../SyncedSessions';
import { type RouteModule, route, textOf, withAccount } from './RouteModule';

/** Exactly five characters: the app compares this text with the first five of the pod's version. */
const LATEST_FIRMWARE = 'X1.24';
const FIRMWARE_BYTES = 60_000;

const fieldOf = (body: unknown, name: string) =>
  typeof body === 'object' && body !== null ? Reflect.get(body, name) : undefined;

/** The users' pods, the phones' reports about them, and the pods' firmware. */
export const podRoutes: RouteModule = (server, state) => {
  const pods = podsOf(state);
  const sessions = syncedSessionsOf(state);

  const withPod = (segment: 'mpuId' | 'uuid', answer: (pod: RegisteredPod, body: unknown) => unknown) =>
    withAccount(state, ({ userId }: Account, { params, body }, reply) => {
      const pod = pods.owned(userId, textOf(params, segment));
      return pod ? answer(pod, body) : reply.status(404).send({ message: 'server.error.pod.unknown' });
    });

  server.get(
    route(POD),
    withAccount(state, ({ userId }) =>
      pods.ofUser(userId).map(({ sessionsToForceUpload: _sessionsToForceUpload, ...pod }) => ({
        ...pod,
        lastSessionNumber: sessions.lastNumberOf(pod.uuid),
      })),
    ),
  );
  server.post(
    route(POD),
    withAccount(state, (account, { body }, reply) => {
      const deviceType = fieldOf(body, 'deviceType');
      const isRegistered = pods.register({
        uuid: textOf(body, 'uuid'),
        userId: account.userId,
        bleAddress: textOf(body, 'bleAddress'),
        localName: textOf(body, 'localName'),
        deviceType: typeof deviceType === 'number' ? deviceType : null,
      });
      if (!isRegistered) {
        return reply.status(409).send({ message: 'server.error.pod.taken' });
      }
      account.isKinetagUser = true;
      account.hasHadDeviceConnected = true;
      return {};
    }),
  );
  server.delete(
    route(UNPAIR_POD),
    withPod('mpuId', (pod) => {
      pods.remove(pod);
      return {};
    }),
  );

  server.get(
    route(LAST_UPLOADED),
    withPod('mpuId', ({ uuid, sessionsToForceUpload }) => ({
      sessionNumber: sessions.uploadRecordsOf(uuid).lastNumber,
      sessionsToForceUpload: sessionsToForceUpload.map((folderNumber) => ({
        folderNumber: String(folderNumber),
      })),
    })),
  );
  server.get(
    route(UPLOADED_SESSIONS),
    withPod('uuid', ({ uuid }) => ({
      sessionTimes: sessions.uploadRecordsOf(uuid).starts.map((startedAt) => startedAt / 1000),
    })),
  );

  server.patch(
    route(UPDATE_FLIGHT_MODE),
    withPod('mpuId', (pod, body) => {
      pod.isFlightMode = fieldOf(body, 'isFlightMode') === true;
      return {};
    }),
  );
  server.patch(
    route(UPDATE_FIRMWARE),
    withPod('mpuId', (pod, body) => {
      pod.installedFirmware = textOf(body, 'firmwareVersion');
      return {};
    }),
  );
  server.patch(
    route(TURN_OFF_FORCE_POD_UPDATE),
    withPod('uuid', (pod) => {
      pod.forcePodUpdate = false;
      return {};
    }),
  );

  server.get(route(FIRMWARE_LATEST_VERSION), async (_request, reply) =>
    reply.type('text/plain').send(LATEST_FIRMWARE),
  );
  server.get(route(FIRMWARE), async (_request, reply) =>
    reply.type('application/octet-stream').send(Buffer.alloc(FIRMWARE_BYTES, `${LATEST_FIRMWARE} `)),
  );

  server.post(
    route(LOG_FACTORY_RESET),
    withAccount(state, (_account, { body }) => ({ uuid: textOf(body, 'uuid') })),
  );
  server.post(
    route(POD_LOGS),
    withAccount(state, (_account, { body }) => {
      pods.logs.push(body);
      return {};
    }),
  );
};
