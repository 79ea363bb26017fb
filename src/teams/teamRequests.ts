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

/** Changes the user's teams and loads them. Only then can `show` lead to what is new among them. */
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

/** After a lost answer, a refusal may mean that the first request was heard, or not: the teams themselves tell. */
export const LET_TEAMS_TELL = { whenLost: 'repeat' } as const satisfies RequestOptions;

/** The server refuses to remove what somebody else has removed a moment earlier: that is done, too. */
export const removeOrFindGone =
  (
    remove: AppThunk<Promise<boolean>>,
    selectIsGone: (state: RootState) => boolean,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch) =>
    (await dispatch(remove)) || dispatch(isGoneByNow(selectIsGone));

/** The teams by the server's own answer: the phone's store knows of no creation. */
export const askForTeams = async (api: Api): Promise<TeamsAnswer['teams']> =>
  readAnswer(WholeTeamsAnswer, await api.plain.get(TEAMS, LOOK_UP)).teams;

export interface Badge {
  uri: string;
  fileName: string;
}

/** Teams and squads travel as forms, since they may bring a picture. It comes last: a server may read no text after it. */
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
