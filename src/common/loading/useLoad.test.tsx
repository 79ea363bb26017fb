import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import type { AppThunk } from '@/core/store/AppThunk';
import { useLoad } from './useLoad';

const network = ConnectivityManager.getInstance();

afterEach(() => network.removeConnectivityEventsIfNeeded());

test('what came from the phone is asked for again with a network, and stays when that fails', async () => {
  const outcomes = [true, false, true];
  let asked = 0;
  const load = (): AppThunk<Promise<boolean>> => async () => outcomes[asked++] ?? false;
  network.setNoInternet();
  const store = createAppStore();
  const { result } = renderHook(() => useLoad(load), {
    wrapper: ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>,
  });
  await waitFor(() => expect(result.current.status).toBe('arrived'));
  for (const times of [2, 3, 3]) {
    await act(async () => network.setHasInternet());
    expect(asked).toBe(times);
    expect(result.current.status).toBe('arrived');
  }
});
