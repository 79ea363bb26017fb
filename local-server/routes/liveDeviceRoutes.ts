import { OWNED_LIVE_DEVICES } from '@/core/api/endpoints';
import { squadSerials } from '@/platform/pod/simulator/simulatedSquad';
import { type RouteModule, route, withAccount } from './RouteModule';

/** The pods that a live coach's players wear. */
export const liveDeviceRoutes: RouteModule = (server, state) => {
  server.get(
    route(OWNED_LIVE_DEVICES),
    withAccount(state, ({ isLiveAppUser }) => (isLiveAppUser ? squadSerials.map((uuid) => ({ uuid })) : [])),
  );
};
