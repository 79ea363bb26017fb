import type { RootState } from '@/app/rootReducer';
import type { Api } from '@/core/api/Api';
import { readAnswer } from '@/core/api/answers/readAnswer';
import { LOOK_UP_OPTIONS } from '@/core/api/changes/createOnce';
import { sendChange } from '@/core/api/changes/sendChange';
import type { RetryPolicy } from '@/core/api/changes/sendWithRetry';
import { TEAMS } from '@/core/api/endpoints';
import type { RequestOptions } from '@/core/api/transport';
import type { AppThunk } from '@/core/store/AppThunk';
import { pictureForm } from '@/platform/files/pictureForm';
import { PICTURE_TIMEOUT_MS } from '@/platform/files/uploadLimits';
import { checkIfGoneOnServer, getTeams } from './loadTeams';
import { CompleteTeamsAnswer, type TeamsAnswer } from './TeamsAnswer';
import { trackTeamUpdated } from './teamChanged';

/** Changes the user's teams and reloads them. Only then does `onReloaded` run, as it may lead to a new team or squad. */
export const changeTeams = <Answer>(
  send: (api: Api) => Promise<Answer>,
  onReloaded?: (answer: Answer) => AppThunk<unknown>,
) => {
  const reloadTeams =
    (answer: Answer): AppThunk<Promise<void>> =>
    async (dispatch) => {
      await dispatch(getTeams());
      if (onReloaded) {
        dispatch(onReloaded(answer));
      }
      dispatch(trackTeamUpdated());
    };
  return sendChange(send, reloadTeams, { subject: 'teams' });
};

/**
 * For removals. By default, a repeated DELETE that is refused counts as a success. With this policy it counts
 * as failed, and the reloaded teams then show whether the team or squad is gone.
 */
export const RETRY_IF_UNANSWERED = { retryPolicy: 'repeat' } as const satisfies RequestOptions;

/**
 * Runs a removal. If the server refuses it, this may be because another phone has already deleted the same
 * thing, which counts as a success.
 */
export const ensureRemoved =
  (
    remove: AppThunk<Promise<boolean>>,
    selectIsGone: (state: RootState) => boolean,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch) =>
    (await dispatch(remove)) || dispatch(checkIfGoneOnServer(selectIsGone));

/** Asks the server itself for the teams, because the cache on the phone can't contain what was just created. */
export const fetchTeams = async (api: Api): Promise<TeamsAnswer['teams']> =>
  readAnswer(CompleteTeamsAnswer, await api.direct.get(TEAMS, LOOK_UP_OPTIONS)).teams;

export interface Badge {
  uri: string;
  fileName: string;
}

interface FormOptions {
  badge?: Badge;
  retryPolicy?: RetryPolicy;
}

/** Sends a team or a squad as a form. The picture comes last, because a server may ignore text after it. */
export const sendForm = async (
  api: Api,
  path: string,
  fields: Readonly<Record<string, string>>,
  { badge, retryPolicy }: FormOptions = {},
) => {
  const texts = new FormData();
  for (const [name, value] of Object.entries(fields)) {
    texts.append(name, value);
  }
  const form = badge ? await pictureForm('image', badge.uri, badge.fileName, texts) : texts;
  return api.post(path, form, {
    headers: { Accept: 'application/json', 'Content-Type': 'multipart/form-data' },
    timeoutMs: badge ? PICTURE_TIMEOUT_MS : undefined,
    retryPolicy,
  });
};
