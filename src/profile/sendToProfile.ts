import type { Api } from '@/core/api/Api';
import type { ServerAnswer } from '@/core/api/answers/RequestFailure';
import { readAnswer } from '@/core/api/answers/readAnswer';
import { sendSurely, WHAT_BECAME_OF_IT } from '@/core/api/changes/makeSure';
import { untilAnswered } from '@/core/api/changes/untilAnswered';
import { GET_PROFILE } from '@/core/api/endpoints';
import { ProfileAnswer } from './ProfileAnswer';

/**
 * Sends a change that the player's profile shows afterwards. Where the answer leaves a doubt, `isMade` looks for it
 * there; its undefined says that the profile can't tell.
 */
export const sendToProfile = (
  api: Api,
  playerId: number,
  send: () => Promise<ServerAnswer>,
  isMade: (profile: ProfileAnswer) => boolean | undefined,
) =>
  sendSurely(untilAnswered(send), async () =>
    isMade(readAnswer(ProfileAnswer, await api.plain.get(GET_PROFILE({ playerId }), WHAT_BECAME_OF_IT))),
  );
