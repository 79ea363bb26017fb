import { ATTENTION_WANTED } from '@/attention/attentionSlice';
import { giveAnswer, hasAnswer } from '@/attention/keptAnswers';
import { askAgainAfterSave } from '@/core/api/answers/answerAge';
import { sendChange } from '@/core/api/changes/sendChange';
import { GET_SURVEY, SKIP_SURVEY, SUBMIT_SURVEY } from '@/core/api/endpoints';
import { check } from '@/core/data/check';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { Survey, type SurveyQuestion } from './SurveyQuestion';

type Questions = readonly SurveyQuestion[];

/** Surveys have no id, so their titles identify them. */
const questionOf = (questions: Questions) => `survey_${questions.map(({ title }) => title).join()}`;

const tellSkipped = () => sendChange((api) => api.post(SKIP_SURVEY, undefined, { hasData: true }));

/** Must not use stored answers, which would bring back an old survey; nor may one that was answered meanwhile. */
export const checkForSurvey =
  (): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { api }) => {
    try {
      const questions = await askAgainAfterSave(GET_SURVEY, async () => {
        const { data } = await api.plain.get(GET_SURVEY);
        const asked = data ? (check(Survey, data)?.surveyData ?? []) : [];
        const isOpen = asked.length > 0 && !(await dispatch(hasAnswer(questionOf(asked), tellSkipped)));
        return isOpen ? asked : [];
      });
      if (questions.length > 0) {
        dispatch(ATTENTION_WANTED({ kind: 'survey', questions }));
      }
    } catch (error) {
      logError(error);
    }
  };

export const skipSurvey = (questions: Questions) => giveAnswer(questionOf(questions), false, tellSkipped);

/** Resolves to true when the server has the answers. */
export const submitSurvey = (surveyData: Questions) =>
  sendChange((api) => api.post(SUBMIT_SURVEY, { surveyData }, { hasData: true }));
