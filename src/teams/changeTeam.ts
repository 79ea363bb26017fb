import type { Api } from '@/core/api/Api';
import { isRefused, type ServerAnswer } from '@/core/api/answers/RequestFailure';
import { readAnswer } from '@/core/api/answers/readAnswer';
import { sendSurely, WHAT_BECAME_OF_IT } from '@/core/api/changes/makeSure';
import { TEAMS } from '@/core/api/endpoints';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { pictureForm } from '@/platform/files/pictureForm';
import { getTeams } from './loadTeams';
import { type TeamsAnswer, WholeTeamsAnswer } from './TeamsAnswer';
import { teamChangedRefreshAllData } from './teamChanged';

type Teams = TeamsAnswer['teams'];

interface ChangeOptions {
  /** Whether the teams show the change, which may be made although it failed; undefined where they can't tell. */
  isDone?: (teams: Teams) => boolean | undefined;
  /** What to show of the teams once they have been loaded anew. */
  select?: (answer: ServerAnswer) => AppThunk<unknown>;
}

/** Sends a change of a team and shows the team as it now is. Resolves to true when the server has the change. */
export const changeTeam =
  (
    send: (api: Api) => Promise<ServerAnswer>,
    { isDone, select }: ChangeOptions = {},
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    let answer: ServerAnswer;
    try {
      answer = await (isDone ? sendSurely(send(api), async () => isDone(await askForTeams(api))) : send(api));
    } catch (error) {
      logError(error);
      // The team may have changed on another phone.
      const reload = dispatch(getTeams());
      if (isRefused(error)) {
        await reload;
      }
      return false;
    }
    const hasTeams = await dispatch(getTeams());
    if (select) {
      dispatch(select(answer));
    }
    dispatch(teamChangedRefreshAllData(hasTeams));
    return true;
  };

/** Whether something now has its new name; undefined where the server may have put the name in its own way. */
export const isRenamed = (now: string | undefined, before: string, wanted: string) => {
  if (now?.trim() === wanted.trim()) {
    return true;
  }
  return now === undefined || now === before ? false : undefined;
};

/** The teams by the server's own answer: the phone's store knows of no creation. */
export const askForTeams = async (api: Api): Promise<Teams> =>
  readAnswer(WholeTeamsAnswer, await api.plain.get(TEAMS, WHAT_BECAME_OF_IT)).teams;

export interface Badge {
  uri: string;
  fileName: string;
}

/** Teams and squads travel as forms, since they may bring a picture. */
export const sendForm = async (
  api: Api,
  path: string,
  fields: Readonly<Record<string, string>>,
  badge?: Badge | null,
) => {
  const form = badge ? await pictureForm('image', badge.uri, badge.fileName) : new FormData();
  for (const [name, value] of Object.entries(fields)) {
    form.append(name, value);
  }
  return api.post(path, form, {
    headers: { Accept: 'application/json', 'Content-Type': 'multipart/form-data' },
  });
};
