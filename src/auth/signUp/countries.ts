import { buildApi, CountriesApi } from '@/core/api/ServerApiClient';
import { parseData } from '@/core/data/parseData';
import { listOf } from '@/core/data/readers';
import { logError } from '@/core/log';
import { type AppThunk, withoutSession } from '@/core/store/AppThunk';
import { COUNTRIES } from './appCountriesSlice';
import { CountryRecord } from './CountryRecord';

/** Resolves to true when there are countries to choose from; a failure keeps those of an earlier answer. */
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
