import { player } from '../local-server/data/accounts';
import { syncedSessionsOf } from '../local-server/SyncedSessions';
import { openApp } from './openApp';
import { signIn } from './signIn';
import { tapText } from './taps';

it('pairs a pod, uploads its sessions, and offers to set them up', async () => {
  const app = await openApp();
  await signIn(app);
  await app.page.getByTestId('trackerTab').tap();
  await tapText(app, /^pair device$/i);
  await tapText(app, /^pair device$/i);
  await tapText(app, /^continue$/i);
  await tapText(app, /^not now$/i);
  await tapText(app, /^sync sessions$/i);
  await tapText(app, /^set up sessions$/i);

  const arrived = syncedSessionsOf(app.state).ofUser(player.userId);
  expect(arrived.map(({ uploadCount }) => uploadCount)).toEqual([1, 1, 1]);
  await app.page.getByText('You have 3 new sessions').waitFor();
  expect(app.faults).toEqual([]);
  await app.close();
});
