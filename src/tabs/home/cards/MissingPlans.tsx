import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { MissingPart } from './MissingPart';

/** Replaces the invitation to choose a training plan when the plans did not load. */
export const MissingPlans = () => {
  const isWithoutPlan = useAppSelector(
    ({ trainingPlans }) =>
      trainingPlans.isPlanKnown &&
      !trainingPlans.activeTrainingPlan &&
      trainingPlans.trainingPlans.length === 0,
  );
  return (
    isWithoutPlan && (
      <MissingPart part="trainingPlans" title={translate('trainingPlansHomeCard.training-plans')} />
    )
  );
};
