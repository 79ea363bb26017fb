import { useEffect, useEffectEvent } from 'react';
import { AppEventBus } from './AppEventBus';

/** Listens to an app event for as long as the component is mounted. */
export const useAppEvent = <Id extends string>(
  id: Id,
  callback: Parameters<typeof AppEventBus.listen<Id>>[1],
) => {
  const onEvent = useEffectEvent(callback);
  useEffect(() => {
    const record = AppEventBus.listen(id, (parameters) => onEvent(parameters));
    return () => AppEventBus.removeListener(id, record);
  }, [id]);
};
