import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { cacheAnswer } from '@/core/api/offlineCache';
import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import type { AppThunk } from '@/core/store/AppThunk';
import { failIfMissing, useLoad } from './useLoad';

const network = ConnectivityManager.getInstance();

afterEach(() => network.removeConnectivityEventsIfNeeded());

test('content from the cache is loaded again once there is a network, and stays if that fails', async () => {
  const outcomes = [true, false, true];
  let loadCount = 0;
  cacheAnswer('test/stored', { status: 200, data: {} });
  const load =
    (): AppThunk<Promise<boolean>> =>
    async (_dispatch, _getState, { api }) => {
      const outcome = outcomes[loadCount++] ?? false;
      if (loadCount === 1) await api.get('test/stored');
      return outcome;
    };
  network.setNoInternet();
  const store = createAppStore();
  const { result } = renderHook(() => useLoad(load), {
    wrapper: ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>,
  });
  await waitFor(() => expect(result.current.status).toBe('arrived'));
  for (const times of [2, 3, 3]) {
    await act(async () => network.setHasInternet());
    expect(loadCount).toBe(times);
    expect(result.current.status).toBe('arrived');
  }
});

test('a user who tries again for a missing part sees that it is loading', async () => {
  const answers: (() => void)[] = [];
  const load = (): AppThunk<Promise<boolean>> => () =>
    new Promise((resolve) => answers.push(() => resolve(true)));
  const store = createAppStore();
  const { result } = renderHook(() => failIfMissing(useLoad(load), false), {
    wrapper: ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>,
  });
  for (const _attempt of [1, 2]) {
    expect(result.current.status).toBe('loading');
    await act(async () => answers.at(-1)?.());
    expect(result.current.status).toBe('failed');
    act(() => result.current.tryAgain());
  }
});
