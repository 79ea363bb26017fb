export { askForBluetooth, askForLocation } from '../memory/podPermissions';
