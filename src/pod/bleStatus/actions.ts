import { createAction } from '@reduxjs/toolkit';

export const BLUETOOTH_ON = createAction<boolean>('bluetoothOn');
export const LOCATION_PERMISSION_ON = createAction<boolean>('locationPermissionOn');
export const LOCATION_GPS_ON = createAction<boolean>('locationGPSOn');
