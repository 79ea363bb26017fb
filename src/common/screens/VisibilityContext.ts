import { createContext } from 'react';

/** False for content that is drawn, but hidden behind another tab, page or layer. */
export const VisibilityContext = createContext(true);
