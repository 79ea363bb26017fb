import { buildApi, CountriesApi } from '@/core/api/ServerApiClient';
import { parseData } from '@/core/data/parseData';
import { listOf } from '@/core/data/schemas';
import { logError } from '@/core/log';
import { type AppThunk, withoutSession } from '@/core/store/AppThunk';
import { COUNTRIES } from './appCountriesSlice';
import { CountryRecord } from './CountryRecord';

/** Loads the list of countries, or keeps the earlier one if that fails. Resolves to false if there is none. */
export const getCountries = (): AppThunk<Promise<boolean>> =>
  withoutSession(async (dispatch, getState, { api }) => {
    try {
      const { data } = await buildApi(CountriesApi, api).getCountries();
      const countries = parseData(listOf(CountryRecord), data);
      if (countries) {
        dispatch(COUNTRIES(countries));
      }
    } catch (error) {
      logError(error);
    }
    return getState().appCountries.countries.length > 0;
  });
