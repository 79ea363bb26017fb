import { createContext } from 'react';

/** False for content that is rendered but hidden behind another tab, page or layer. */
export const VisibilityContext = createContext(true);
