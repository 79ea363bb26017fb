import type { Api } from '@/core/api/Api';
import type { ServerAnswer } from '@/core/api/answers/RequestFailure';
import { readAnswer } from '@/core/api/answers/readAnswer';
import { LOOK_UP } from '@/core/api/changes/createOnce';
import type { WhenLost } from '@/core/api/changes/repeatLost';
import { TEAMS } from '@/core/api/endpoints';
import type { AppThunk } from '@/core/store/AppThunk';
import { pictureForm } from '@/platform/files/pictureForm';
import { getTeams } from './loadTeams';
import { type TeamsAnswer, WholeTeamsAnswer } from './TeamsAnswer';

export const TEAMS_CHANGED = { subject: 'teams' } as const;

/** For `sendChange`: loads the teams, and only then shows what is new among them. */
export const thenShow =
  (show: (answer: ServerAnswer) => AppThunk<unknown>) =>
  (answer: ServerAnswer): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(getTeams());
    dispatch(show(answer));
  };

/** The teams by the server's own answer: the phone's store knows of no creation. */
export const askForTeams = async (api: Api): Promise<TeamsAnswer['teams']> =>
  readAnswer(WholeTeamsAnswer, await api.plain.get(TEAMS, LOOK_UP)).teams;

export interface Badge {
  uri: string;
  fileName: string;
}

const PICTURE_TIMEOUT_MS = 60_000;

/** Teams and squads travel as forms, since they may bring a picture. */
export const sendForm = async (
  api: Api,
  path: string,
  fields: Readonly<Record<string, string>>,
  badge?: Badge | null,
  whenLost?: WhenLost,
) => {
  const form = badge ? await pictureForm('image', badge.uri, badge.fileName) : new FormData();
  for (const [name, value] of Object.entries(fields)) {
    form.append(name, value);
  }
  return api.post(path, form, {
    headers: { Accept: 'application/json', 'Content-Type': 'multipart/form-data' },
    timeoutMs: badge ? PICTURE_TIMEOUT_MS : undefined,
    whenLost,
  });
};
