/** On a phone the pods around the player are real: there is nothing to choose. */
export const PodSimulatorControl = () => null;
