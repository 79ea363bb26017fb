import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import { useAppSelector } from '@/core/store/hooks';
import { getAllTrainingPlans } from './allTrainingPlans';

const CatalogueLoad = () => <Loaded load={useLoad(getAllTrainingPlans)}>{() => null}</Loaded>;

/** Stands where something of an unknown plan belongs, and asks for the catalogue if that has not come. */
export const PlanCatalogueLoad = () => {
  const isMissing = useAppSelector(({ trainingPlans }) => trainingPlans.trainingPlans.length === 0);
  return isMissing && <CatalogueLoad />;
};
