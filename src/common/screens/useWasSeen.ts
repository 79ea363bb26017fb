import { useVisitCount } from './useVisitCount';

/** False until the screen is first shown. Tabs are mounted from the start, but load nothing before that. */
export const useWasSeen = () => useVisitCount() > 0;
