import { ATTENTION_WANTED } from '@/attention/attentionSlice';
import { resendPendingAnswer, submitAnswer } from '@/attention/pendingAnswers';
import type { TrackedRequest } from '@/core/api/answers/answerAge';
import { load } from '@/core/api/answers/load';
import { sendChange } from '@/core/api/changes/sendChange';
import { GET_SURVEY, SKIP_SURVEY, SUBMIT_SURVEY } from '@/core/api/endpoints';
import type { AppThunk } from '@/core/store/AppThunk';
import { Survey, type SurveyQuestion } from './SurveyQuestion';

type Questions = readonly SurveyQuestion[];

/** Surveys have no id, so their titles identify them. */
const popUpIdOf = (questions: Questions) => `survey_${questions.map(({ title }) => title).join()}`;

const sendSurveySkip = () => sendChange((api) => api.post(SKIP_SURVEY, undefined, { expectsData: true }));

/** Resolves to true in any case, since the server has answered. */
const queueSurvey =
  ({ surveyData: questions }: Survey, request: TrackedRequest): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isUnanswered =
      questions.length > 0 && !(await dispatch(resendPendingAnswer(popUpIdOf(questions), sendSurveySkip)));
    // If the user has answered a survey in the meantime, this one is outdated, and `load` requests a new one.
    if (isUnanswered && !request.isSuperseded()) {
      dispatch(ATTENTION_WANTED({ kind: 'survey', questions }));
    }
    return true;
  };

const NO_SURVEY = { surveyData: [] };

/** Never uses the cache, which could bring back an old survey. */
export const checkForSurvey = () =>
  load(GET_SURVEY, Survey, queueSurvey, {
    sendRequest: async (api) => {
      const answer = await api.direct.get(GET_SURVEY);
      return { ...answer, data: answer.data || NO_SURVEY };
    },
  });

export const skipSurvey = (questions: Questions) => submitAnswer(popUpIdOf(questions), false, sendSurveySkip);

/** Resolves to true when the server has the answers. */
export const submitSurvey = (questions: Questions) => {
  const surveyData = questions.map(({ asSent, response }) => ({
    ...asSent,
    // A question of an unknown kind can't be answered, so it keeps the response that the server has sent.
    response: response ?? asSent?.response,
  }));
  return sendChange((api) => api.post(SUBMIT_SURVEY, { surveyData }, { expectsData: true }));
};
