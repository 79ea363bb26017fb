import type { RootState } from '@/app/rootReducer';
import type { Api } from '@/core/api/Api';
import { readAnswer } from '@/core/api/answers/readAnswer';
import { LOOK_UP } from '@/core/api/changes/createOnce';
import type { WhenLost } from '@/core/api/changes/repeatLost';
import { sendChange } from '@/core/api/changes/sendChange';
import { TEAMS } from '@/core/api/endpoints';
import type { RequestOptions } from '@/core/api/transport';
import type { AppThunk } from '@/core/store/AppThunk';
import { pictureForm } from '@/platform/files/pictureForm';
import { PICTURE_TIMEOUT_MS } from '@/platform/files/uploadLimits';
import { getTeams, isGoneByNow } from './loadTeams';
import { type TeamsAnswer, WholeTeamsAnswer } from './TeamsAnswer';
import { trackTeamUpdated } from './teamChanged';

/** Changes the user's teams and reloads them. Only then does `show` run, as it may lead to a new team or squad. */
export const changeTeams = <Answer>(
  send: (api: Api) => Promise<Answer>,
  show?: (answer: Answer) => AppThunk<unknown>,
) => {
  const takeTeams =
    (answer: Answer): AppThunk<Promise<void>> =>
    async (dispatch) => {
      await dispatch(getTeams());
      if (show) {
        dispatch(show(answer));
      }
      dispatch(trackTeamUpdated());
    };
  return sendChange(send, takeTeams, { subject: 'teams' });
};

/** When a repeated removal is refused, the first request may have succeeded or not: the reloaded teams decide. */
export const LET_TEAMS_TELL = { whenLost: 'repeat' } as const satisfies RequestOptions;

/** The server refuses to remove what somebody else has just removed. That counts as success, too. */
export const removeOrFindGone =
  (
    remove: AppThunk<Promise<boolean>>,
    selectIsGone: (state: RootState) => boolean,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch) =>
    (await dispatch(remove)) || dispatch(isGoneByNow(selectIsGone));

/** Asks the server itself for the teams, because the cache on the phone can't contain what was just created. */
export const askForTeams = async (api: Api): Promise<TeamsAnswer['teams']> =>
  readAnswer(WholeTeamsAnswer, await api.plain.get(TEAMS, LOOK_UP)).teams;

export interface Badge {
  uri: string;
  fileName: string;
}

/** Sends a team or a squad as a form. The picture comes last, because a server may ignore text after it. */
export const sendForm = async (
  api: Api,
  path: string,
  fields: Readonly<Record<string, string>>,
  badge?: Badge | null,
  whenLost?: WhenLost,
) => {
  const texts = new FormData();
  for (const [name, value] of Object.entries(fields)) {
    texts.append(name, value);
  }
  const form = badge ? await pictureForm('image', badge.uri, badge.fileName, texts) : texts;
  return api.post(path, form, {
    headers: { Accept: 'application/json', 'Content-Type': 'multipart/form-data' },
    timeoutMs: badge ? PICTURE_TIMEOUT_MS : undefined,
    whenLost,
  });
};
