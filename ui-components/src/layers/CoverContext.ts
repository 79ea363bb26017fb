import { createContext } from 'react';

/**
 * Tells that a layer lies over all scenes; what it returns tells that it has gone. A layer within a scene covers no
 * other.
 */
export const CoverContext = createContext<() => () => void>(() => () => {});
