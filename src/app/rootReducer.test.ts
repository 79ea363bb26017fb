import { logoutUserSuccess } from '@/auth/session/logoutActions';
import { COUNTRIES, SELECTED_COUNTRY } from '@/auth/signUp/appCountriesSlice';
import { LOAD_STORE_LINK_SUCCESS } from '@/core/appSettings/utilSlice';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { SET_FEATURE_FLAG } from '@/leaderboards/featureFlagsSlice';
import { BLUETOOTH_ON } from '@/pod/bluetooth/bleStatusSlice';
import { LATEST_SESSION_RECEIVED } from '@/sessions/latest/latestSessionActions';
import { rootReducer } from './rootReducer';

test('a sign-out empties all slices except those that belong to no user', () => {
  const country = { countryCode: 'GB', countryName: 'United Kingdom', region: 'eu' };
  const sharedActions = [
    BLUETOOTH_ON(true),
    LOAD_STORE_LINK_SUCCESS('https://shop.example'),
    COUNTRIES([country]),
  ];
  const userActions = [
    SET_USER_DATA({ userId: 7, name: 'Mara' }),
    SELECTED_COUNTRY(country),
    SET_FEATURE_FLAG({ flag: 'leaderboardsEnabled', isEnabled: false }),
    LATEST_SESSION_RECEIVED({ hasUserAnySessions: false, squadDayCards: [] }),
  ];
  const untouched = rootReducer(undefined, { type: 'start' });
  const beforeAnyUser = sharedActions.reduce(rootReducer, untouched);
  const signedIn = userActions.reduce(rootReducer, beforeAnyUser);

  expect(signedIn).not.toEqual(beforeAnyUser);
  expect(beforeAnyUser).not.toEqual(untouched);
  expect(rootReducer(signedIn, logoutUserSuccess())).toEqual(beforeAnyUser);
});
