import { countRemembered } from '@/core/api/answers/readOrRemember';

interface LoadOutcome {
  hasArrived: boolean;
  /** What arrived may come from the phone's store, and is to be asked for again with a network. */
  isProvisional: boolean;
}

export const runLoad = async (load: () => Promise<boolean>): Promise<LoadOutcome> => {
  const before = countRemembered();
  const hasArrived = await load().catch(() => false);
  return { hasArrived, isProvisional: hasArrived && countRemembered() > before };
};
