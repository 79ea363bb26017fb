/** What the user of a browser or a test allows. */
export const permissions = { bluetooth: true, location: true };

export const askForBluetooth = async () => permissions.bluetooth;

export const askForLocation = async () => permissions.location;
