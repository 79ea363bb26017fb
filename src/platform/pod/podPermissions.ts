/** iOS asks by itself when the pod's module starts. */
export const askForBluetooth = async () => true;

/** Never asked: iOS needs no location to find pods. */
export const askForLocation = async () => false;
