import type { ReactNode } from 'react';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import { useAppSelector } from '@/core/store/hooks';
import { getAllTrainingPlans } from './allTrainingPlans';

interface PlanCatalogueLoadProps {
  /** Shown if the plan is still unknown after the catalogue has loaded. */
  children?: ReactNode;
}

const CatalogueLoad = ({ children }: PlanCatalogueLoadProps) => (
  <Loaded load={useLoad(getAllTrainingPlans)}>{() => children}</Loaded>
);

/** Shown in place of an unknown plan. Loads the catalogue of plans if it is missing. */
export const PlanCatalogueLoad = ({ children }: PlanCatalogueLoadProps) => {
  const isMissing = useAppSelector(({ trainingPlans }) => trainingPlans.trainingPlans.length === 0);
  return isMissing ? <CatalogueLoad>{children}</CatalogueLoad> : children;
};
