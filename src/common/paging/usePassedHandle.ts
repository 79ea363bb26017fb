import { useEffect, useRef } from 'react';
import { useOnMount } from '@/common/useOnMount';

/**
 * Passes a component's functions to its parent, once, when the component mounts. The parent keeps the object that it
 * gets, so the functions in it are replaced after each render: old ones would use old properties and state.
 */
export const usePassedHandle = <Handle extends object>(
  onRef: ((handle: Handle) => void) | undefined,
  functions: Handle,
) => {
  const handle = useRef({ ...functions });
  useEffect(() => {
    Object.assign(handle.current, functions);
  });
  useOnMount(() => {
    onRef?.(handle.current);
  });
};
