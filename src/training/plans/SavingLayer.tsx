import { LoaderLayer } from '@/common/components/LoaderLayer';
import { useAppSelector } from '@/core/store/hooks';

/** Lies over a screen while the server schedules a plan. */
export const SavingLayer = () => {
  const isSaving = useAppSelector(({ trainingPlans }) => trainingPlans.isSavingPlan);
  return isSaving && <LoaderLayer />;
};
