import axios from 'axios';
import * as v from 'valibot';
import { GET_AMAZON_REVIEW_LINK } from '@/core/api/endpoints';
import { EnvConfig } from '@/core/config/EnvConfig';
import { logError } from '@/core/log';
import { parseUrl } from '@/core/serverAddress/parseUrl';
import type { AppThunk } from '@/core/store/AppThunk';

const TIMEOUT_MS = 8000;

/** The country code must be two letters, since it becomes part of a request's path on our server. */
const Place = v.object({ country: v.pipe(v.string(), v.regex(/^[a-z]{2}$/i)) });

/** Uses plain `axios`, because this external service must not receive the headers meant for our own server. */
const findCountry = async () => {
  const address = EnvConfig.GEOLOCATION_ENDPOINT;
  const { data } = address ? await axios.get<unknown>(address, { timeout: TIMEOUT_MS }) : { data: null };
  return v.parse(Place, data).country;
};

const isWebPage = (link: unknown): link is string =>
  typeof link === 'string' && ['http:', 'https:'].includes(parseUrl(link)?.protocol ?? '');

/** The page on which players of the user's country review the app; null where there is none. */
export const findReviewLink =
  (): AppThunk<Promise<string | null>> =>
  async (_dispatch, _getState, { api }) => {
    const countryCode = await findCountry().catch(() => 'null');
    try {
      const { data } = await api.get(GET_AMAZON_REVIEW_LINK({ countryCode }));
      return isWebPage(data) ? data : null;
    } catch (error) {
      logError(error);
      return null;
    }
  };
