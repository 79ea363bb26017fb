export { askForBluetooth, askForLocation } from '@/platform/memory/podPermissions';
