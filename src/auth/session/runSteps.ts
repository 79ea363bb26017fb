import { logError } from '@/core/log';

type Step = () => unknown;

/** Runs the steps one after the other. A step that fails doesn't stop the next one. */
export const runSteps = async (steps: readonly Step[], onFailure: (error: unknown) => void = logError) => {
  for (const step of steps) {
    try {
      await step();
    } catch (error) {
      onFailure(error);
    }
  }
};
