import { createAppStore } from '@/app/createAppStore';
import { SESSION_CARDS } from '@/core/api/endpoints';
import { getCachedAnswer } from '@/core/api/offlineCache';
import { parseData } from '@/core/data/parseData';
import { changeCurrentSession } from '@/core/session/session';
import { MILLIS_IN_DAY } from '@/core/time/time';
import { player } from '../../../local-server/data/accounts';
import { startObservedServer } from '../../../local-server/startObservedServer';
import { getSessionCards } from './loadSessionList';
import { SessionCards } from './SessionListEntry';

test('of a list that is too long for its cache, the phone keeps the newest sessions', async () => {
  const server = await startObservedServer();
  changeCurrentSession(server.state.newToken(player));
  const sessionCards = Array.from({ length: 1100 }, (_, day) => ({
    sessionId: day,
    timestampStart: day * MILLIS_IN_DAY,
  }));
  server.editAnswers(SESSION_CARDS, () => ({ sessionCards }));
  await createAppStore().dispatch(getSessionCards());
  const kept = parseData(SessionCards, (await getCachedAnswer(SESSION_CARDS))?.data)?.sessionCards ?? [];
  expect([kept.length, kept[0]?.sessionId, kept.at(-1)?.sessionId]).toEqual([1000, 1099, 100]);
  changeCurrentSession(null);
  await server.close();
});
