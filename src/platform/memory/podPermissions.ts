/** The permissions that the user of a browser or a test has given. */
export const permissions = { bluetooth: true, location: true };

export const askForBluetooth = async () => permissions.bluetooth;

export const askForLocation = async () => permissions.location;
