import { logError } from '@/core/log';

type Step = () => unknown;

/** One after the other, each on its own: a step that fails leaves none of the others undone. */
export const runSteps = async (steps: readonly Step[], onFailure: (error: unknown) => void = logError) => {
  for (const step of steps) {
    try {
      await step();
    } catch (error) {
      onFailure(error);
    }
  }
};
