import { buildApi, CountriesApi } from '@/core/api/ServerApiClient';
import { isRecord } from '@/core/isRecord';
import { logError } from '@/core/log';
import { type AppThunk, ofNobody } from '@/core/store/AppThunk';
import type { CountryRecord } from './appCountriesSlice';
import { COUNTRIES } from './appCountriesSlice';

const isCountry = (value: unknown): value is CountryRecord =>
  isRecord(value) &&
  [value.countryCode, value.countryName, value.region].every((member) => typeof member === 'string');

/** Answers whether there are countries to choose from; a failure keeps those of an earlier answer. */
export const getCountries = (): AppThunk<Promise<boolean>> =>
  ofNobody(async (dispatch, getState, { api }) => {
    try {
      const { data } = await buildApi(CountriesApi, api).getCountries();
      if (Array.isArray(data)) {
        dispatch(COUNTRIES(data.filter(isCountry)));
      }
    } catch (error) {
      logError(error);
    }
    return getState().appCountries.countries.length > 0;
  });
