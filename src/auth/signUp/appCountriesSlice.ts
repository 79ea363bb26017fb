import { createAction, createReducer } from '@reduxjs/toolkit';
import type { CountryRecord } from './CountryRecord';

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
