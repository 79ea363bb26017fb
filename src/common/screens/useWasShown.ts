import { useVisitCount } from './useVisitCount';

/** False until the screen is shown for the first time. Tabs are mounted earlier, but load nothing until then. */
export const useWasShown = () => useVisitCount() > 0;
