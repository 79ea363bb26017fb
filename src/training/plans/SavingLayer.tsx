import { LoaderLayer } from '@/common/components/LoaderLayer';
import { useAppSelector } from '@/core/store/hooks';

/** Covers a screen while the user's plan is being changed. */
export const SavingLayer = () => {
  const isSaving = useAppSelector(({ trainingPlans }) => trainingPlans.isSavingPlan);
  return isSaving && <LoaderLayer />;
};
