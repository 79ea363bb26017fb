import type { RootState } from '@/app/rootReducer';
import { whileLoading } from '@/core/loading/loadingSlice';
import type { AppThunk } from '@/core/store/AppThunk';

const PLANS_LOADING_ID = 'PLANS';

/** Wraps the saving and reloading of planned days. Until both are done, a plan on screen may no longer exist. */
export const whilePlansChange = <Result>(work: AppThunk<Promise<Result>>) =>
  whileLoading(PLANS_LOADING_ID, work);

export const selectArePlansChanging = ({ loading }: RootState) => PLANS_LOADING_ID in loading;
