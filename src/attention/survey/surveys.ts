import { ATTENTION_WANTED } from '@/attention/attentionSlice';
import { giveAnswer, hasAnswer } from '@/attention/keptAnswers';
import type { Question } from '@/core/api/answers/answerAge';
import { load } from '@/core/api/answers/load';
import { sendChange } from '@/core/api/changes/sendChange';
import { GET_SURVEY, SKIP_SURVEY, SUBMIT_SURVEY } from '@/core/api/endpoints';
import type { AppThunk } from '@/core/store/AppThunk';
import { Survey, type SurveyQuestion } from './SurveyQuestion';

type Questions = readonly SurveyQuestion[];

/** Surveys have no id, so their titles identify them. */
const questionOf = (questions: Questions) => `survey_${questions.map(({ title }) => title).join()}`;

const tellSkipped = () => sendChange((api) => api.post(SKIP_SURVEY, undefined, { hasData: true }));

const takeSurvey =
  ({ surveyData: questions }: Survey, question: Question): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isOpen = questions.length > 0 && !(await dispatch(hasAnswer(questionOf(questions), tellSkipped)));
    // After an answer that was given meanwhile, the survey is asked for again.
    if (isOpen && !question.isOvertaken()) {
      dispatch(ATTENTION_WANTED({ kind: 'survey', questions }));
    }
    return true;
  };

const NO_SURVEY = { surveyData: [] };

/** Must not use stored answers, which would bring back an old survey. */
export const checkForSurvey = () =>
  load(GET_SURVEY, Survey, takeSurvey, {
    ask: async (api) => {
      const answer = await api.plain.get(GET_SURVEY);
      return { ...answer, data: answer.data || NO_SURVEY };
    },
  });

export const skipSurvey = (questions: Questions) => giveAnswer(questionOf(questions), false, tellSkipped);

/** Resolves to true when the server has the answers. */
export const submitSurvey = (questions: Questions) => {
  const surveyData = questions.map(({ asSent, response = asSent?.response }) => ({ ...asSent, response }));
  return sendChange((api) => api.post(SUBMIT_SURVEY, { surveyData }, { hasData: true }));
};
