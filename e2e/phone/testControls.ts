import { attentionOf } from '../../local-server/Attention';
import { createServer } from '../../local-server/createServer';
import { coach, liveCoach } from '../../local-server/data/accounts';
import { ServerState } from '../../local-server/ServerState';
import { findDeadControls, isWithin, type OpenApp, type Place } from './deadControls';
import { routerOf, signIn, storeOf } from './insideApp';
import { scenePropsOf, signInProps } from './sceneProps';
import { startPhone, waitFor } from './startPhone';

/** Each start has a server of its own, on which nothing was deleted yet. */
const startFreshPhone = async () => {
  const state = new ServerState();
  // The home screen would show a new notification by itself.
  for (const notification of attentionOf(state).notificationsOf(coach)) notification.hasBeenSeen = 1;
  const server = createServer(state);
  server.server.unref();
  const phone = startPhone('android', await server.listen({ port: 0, host: '127.0.0.1' }));
  await phone.see('GET STARTED');
  return phone;
};

const startSignedOut = async (): Promise<OpenApp> => ({
  phone: await startFreshPhone(),
  props: { ...signInProps, changePasswordConfirmation: { fromReset: true } },
});

const startAsCoach = async (): Promise<OpenApp> => {
  const phone = await startFreshPhone();
  await signIn(phone, coach);
  await phone.see('homeScreen');
  const goBack = () => routerOf(phone).pop();
  return { phone, props: { ...(await waitFor(() => scenePropsOf(storeOf(phone).getState(), goBack))) } };
};

const startAsLiveCoach = async (): Promise<OpenApp> => {
  const phone = await startFreshPhone();
  await signIn(phone, liveCoach);
  await phone.see('liveSessionScreen');
  return { phone, props: {} };
};

const STARTS = { authorization: startSignedOut, nav_tabs: startAsCoach, coach_flow: startAsLiveCoach };

/**
 * Tests the scenes of one part of the tree, or only those of them for which `isIncluded` is true. The largest part is
 * divided between several test files, which run at the same time.
 */
export const testControls = (part: keyof typeof STARTS, isIncluded = (_place: Place) => true) =>
  test(`each control does something: ${part}`, async () => {
    const isTested = (place: Place) => isWithin(place, part) && isIncluded(place);
    expect(await findDeadControls(STARTS[part], isTested)).toEqual([]);
  });
