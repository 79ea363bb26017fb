import { whileLoading } from '@/core/loading/loadingSlice';
import type { AppThunk } from '@/core/store/AppThunk';
import { useAppSelector } from '@/core/store/hooks';

const POD_WORK_LOADING_ID = 'POD_WORK';

/** Shows the pod as busy during work of several steps, such as a command and a request to the server. */
export const withPodBusy = <Result>(work: AppThunk<Promise<Result>>) =>
  whileLoading(POD_WORK_LOADING_ID, work);

export const useIsPodBusy = () =>
  useAppSelector(
    ({ pod, flash, loading }) => pod.isBusy || flash.progress !== null || POD_WORK_LOADING_ID in loading,
  );
