import { translate } from '@/i18n/translate';
import type { TrainingPlanWorkout } from './TrainingPlan';

/** Returns texts such as "Week 2" and "Day 3". */
export const weekAndDayTexts = ({ weekNumber, dayNumber }: TrainingPlanWorkout) => [
  ...(weekNumber ? [`${translate('trainingPlanCommon.week')} ${weekNumber}`] : []),
  ...(dayNumber ? [`${translate('trainingPlanCommon.day')} ${dayNumber}`] : []),
];
