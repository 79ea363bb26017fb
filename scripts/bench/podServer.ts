import { ownBrandPod } from '@/platform/pod/simulator/examplePods';
import { createServer } from '../../local-server/createServer';
import { player } from '../../local-server/data/accounts';
import { podsOf } from '../../local-server/Pods';
import { ServerState } from '../../local-server/ServerState';

/** A server of its own process, as the real one is; it says where it is and how to sign in. */
const start = async () => {
  const state = new ServerState();
  const server = createServer(state);
  const account = state.accountOfEmail(player.email) ?? state.addAccount({ ...player });
  podsOf(state).register({ ...ownBrandPod(0), userId: account.userId, bleAddress: '' });
  const origin = await server.listen({ port: 0, host: '127.0.0.1' });
  console.log(JSON.stringify({ origin, token: state.newToken(account) }));
};

start().catch((error: unknown) => {
  console.error(error);
  process.exitCode = 1;
});
