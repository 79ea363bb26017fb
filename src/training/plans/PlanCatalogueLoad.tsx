import type { ReactNode } from 'react';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import { useAppSelector } from '@/core/store/hooks';
import { getAllTrainingPlans } from './allTrainingPlans';

interface PlanCatalogueLoadProps {
  /** Drawn once it is certain that the catalogue doesn't know the plan either. */
  children?: ReactNode;
}

const CatalogueLoad = ({ children }: PlanCatalogueLoadProps) => (
  <Loaded load={useLoad(getAllTrainingPlans)}>{() => children}</Loaded>
);

/** Stands where something of an unknown plan belongs, and asks for the catalogue if that has not come. */
export const PlanCatalogueLoad = ({ children }: PlanCatalogueLoadProps) => {
  const isMissing = useAppSelector(({ trainingPlans }) => trainingPlans.trainingPlans.length === 0);
  return isMissing ? <CatalogueLoad>{children}</CatalogueLoad> : children;
};
