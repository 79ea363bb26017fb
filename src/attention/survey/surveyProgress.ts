import { ControlType, type SurveyQuestion } from './SurveyQuestion';

const limitOf = ({ control }: SurveyQuestion) =>
  control?.type === ControlType.freeText
    ? (control.characterLimit ?? Number.POSITIVE_INFINITY)
    : Number.POSITIVE_INFINITY;

/** A question that this version of the app cannot show needs no answer. */
const isAnswered = (question: SurveyQuestion) => !question.control || question.response !== undefined;

/** Whether the user may leave a question for the next one. */
export const canContinue = (question: SurveyQuestion) =>
  isAnswered(question) && String(question.response ?? '').length <= limitOf(question);

export const withResponse = (
  questions: readonly SurveyQuestion[],
  questionNum: number,
  response: string | number,
) => {
  const index = questions.findIndex((question) => question.questionNum === questionNum);
  return questions.map((question, at) => (at === index ? { ...question, response } : question));
};
