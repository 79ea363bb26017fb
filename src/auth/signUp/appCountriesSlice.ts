import { createAction, createReducer } from '@reduxjs/toolkit';

/** One entry of the server's country list. */
export interface CountryRecord {
  countryCode: string;
  countryName: string;
  /** Whose server keeps the data of the country's players. */
  region: string;
}

export const COUNTRIES = createAction<CountryRecord[]>('COUNTRIES');
export const SELECTED_COUNTRY = createAction<CountryRecord | null>('SELECTED_COUNTRY');

export interface AppCountriesState {
  countries: CountryRecord[];
  selectedCountry: CountryRecord | null;
}

const initialState: AppCountriesState = { countries: [], selectedCountry: null };

export const appCountriesReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(COUNTRIES, (state, { payload }) => {
      state.countries = payload;
    })
    .addCase(SELECTED_COUNTRY, (state, { payload }) => {
      state.selectedCountry = payload;
    });
});
