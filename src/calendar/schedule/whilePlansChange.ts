import type { RootState } from '@/app/rootReducer';
import { whileLoading } from '@/core/loading/loadingSlice';
import type { AppThunk } from '@/core/store/AppThunk';

const PLANS_LOADING_ID = 'PLANS';

/** For saving planned days, and for loading them again: until then, what is shown may be planned no more. */
export const whilePlansChange = <Result>(work: AppThunk<Promise<Result>>) =>
  whileLoading(PLANS_LOADING_ID, work);

export const selectArePlansChanging = ({ loading }: RootState) => PLANS_LOADING_ID in loading;
