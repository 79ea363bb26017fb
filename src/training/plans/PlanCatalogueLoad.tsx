import type { ReactNode } from 'react';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import { useAppSelector } from '@/core/store/hooks';
import { getAllTrainingPlans } from './allTrainingPlans';

interface PlanCatalogueLoadProps {
  /** Drawn when the catalogue has loaded and does not contain the plan either. */
  children?: ReactNode;
}

const CatalogueLoad = ({ children }: PlanCatalogueLoadProps) => (
  <Loaded load={useLoad(getAllTrainingPlans)}>{() => children}</Loaded>
);

/** Replaces what belongs to an unknown plan, and loads the catalogue of plans if that is missing. */
export const PlanCatalogueLoad = ({ children }: PlanCatalogueLoadProps) => {
  const isMissing = useAppSelector(({ trainingPlans }) => trainingPlans.trainingPlans.length === 0);
  return isMissing ? <CatalogueLoad>{children}</CatalogueLoad> : children;
};
