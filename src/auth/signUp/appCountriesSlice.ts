import { createAction, createReducer } from '@reduxjs/toolkit';
import * as v from 'valibot';

/** One entry of the server's country list. */
export const CountryRecord = v.object({
  countryCode: v.string(),
  countryName: v.string(),
  /** Whose server keeps the data of the country's players. */
  region: v.string(),
});
export type CountryRecord = v.InferOutput<typeof CountryRecord>;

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
