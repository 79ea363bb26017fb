import { createAction, createReducer } from '@reduxjs/toolkit';
import { isIOS } from '@/platform/device/os';

export const BLUETOOTH_ON = createAction<boolean>('bluetoothOn');
export const LOCATION_PERMISSION_ON = createAction<boolean>('locationPermissionOn');
export const LOCATION_GPS_ON = createAction<boolean>('locationGPSOn');

/** The phone's Bluetooth and location settings. They belong to no user and outlive a sign-out. */
export interface BleStatusState {
  bluetoothAdapterEnabled: boolean;
  locationPermissionEnabled: boolean;
  /** Only Android needs its location service to find pods. */
  locationGPSEnabled?: boolean;
}

const initialState: BleStatusState = {
  bluetoothAdapterEnabled: false,
  locationPermissionEnabled: false,
  ...(isIOS() ? null : { locationGPSEnabled: false }),
};

export const bleStatusReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(BLUETOOTH_ON, (state, { payload }) => {
      state.bluetoothAdapterEnabled = payload;
    })
    .addCase(LOCATION_PERMISSION_ON, (state, { payload }) => {
      state.locationPermissionEnabled = payload;
    })
    .addCase(LOCATION_GPS_ON, (state, { payload }) => {
      if ('locationGPSEnabled' in state) {
        state.locationGPSEnabled = payload;
      }
    });
});
