import { useVisits } from './useVisits';

/** False until the screen is first shown. Tabs are mounted from the start, but load nothing before that. */
export const useWasSeen = () => useVisits() > 0;
