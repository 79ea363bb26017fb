import { createContext } from 'react';

/** False around what is ready behind another tab, page or layer, where nobody can see it. */
export const SeenContext = createContext(true);
