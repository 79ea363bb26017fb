import { createReducer } from '@reduxjs/toolkit';
import { COUNTRIES, logoutUserSuccess, SELECTED_COUNTRY } from './actions';
import type { CountryRecord } from './CountryRecord';

export interface AppCountriesState {
  countries: CountryRecord[];
  selectedCountry: CountryRecord | null;
}

const initialState: AppCountriesState = { countries: [], selectedCountry: null };

/** The list is everybody's and stays at a sign-out; the choice goes. */
export const appCountriesReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(COUNTRIES, (state, { payload }) => {
      state.countries = payload;
    })
    .addCase(SELECTED_COUNTRY, (state, { payload }) => {
      state.selectedCountry = payload;
    })
    .addCase(logoutUserSuccess, (state) => {
      state.selectedCountry = null;
    });
});
