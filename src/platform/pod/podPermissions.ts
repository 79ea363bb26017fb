/** iOS asks by itself when the pod's module starts. */
export const askForBluetooth = async () => true;

/** No pod on iOS is found by way of a location. */
export const askForLocation = async () => false;
