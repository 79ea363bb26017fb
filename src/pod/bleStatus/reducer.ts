import { createReducer } from '@reduxjs/toolkit';
import { isIOS } from '../../platform/os';
import { BLUETOOTH_ON, LOCATION_GPS_ON, LOCATION_PERMISSION_ON } from './actions';

/** What the phone itself allows of Bluetooth. It belongs to no user, so it outlives sign-out. */
export interface BleStatusState {
  bluetoothAdapterEnabled: boolean;
  locationPermissionEnabled: boolean;
  /** Only Android searches for pods by way of its location service. */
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
