/** Phones find real pods, so there is nothing to simulate. */
export const PodSimulatorControl = () => null;
