import * as v from 'valibot';
import { maybe, numeric, yesOrNo } from '@/core/data/schemas';
import { mainMetrics } from '@/core/reference/metrics';

const number = maybe(numeric);
const text = maybe(v.string());
const metric = maybe(v.picklist(mainMetrics.map(({ Key }) => Key)));

/** The props that a push may give to a scene. Damaged and unknown ones are left out. */
export const PushedProps = v.object({
  sessionId: number,
  selectedSessionId: number,
  selectedDay: number,
  playerId: number,
  sessionTypeFilter: number,
  selectedMetric: metric,
  selectedTabKey: metric,
  playerName: text,
  playerPosition: text,
  sessionTitle: text,
  extraDetail: text,
  openedFromScreen: text,
  inviteToken: text,
  id: text,
  encodedUrlId: text,
  category: text,
  isHomeScreen: maybe(yesOrNo),
  hideRelatedArticles: maybe(yesOrNo),
});
