/** iOS itself asks the user when the pod's module starts. */
export const askForBluetooth = async () => true;

/** Never asks the user, since iOS needs no location to find pods. */
export const askForLocation = async () => false;
