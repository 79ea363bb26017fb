import { logoutUserSuccess } from '@/auth/session/logoutActions';
import { COUNTRIES, SELECTED_COUNTRY } from '@/auth/signUp/appCountriesSlice';
import { LOAD_STORE_LINK_SUCCESS } from '@/core/appSettings/utilSlice';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { SET_FEATURE_FLAG } from '@/leaderboards/featureFlagsSlice';
import { BLUETOOTH_ON } from '@/pod/bluetooth/bleStatusSlice';
import { LATEST_SESSION_RECEIVED } from '@/sessions/latest/latestSessionActions';
import { rootReducer } from './rootReducer';

test('a sign-out empties all slices but those that belong to nobody', () => {
  const country = { countryCode: 'GB', countryName: 'United Kingdom', region: 'eu' };
  const nobodysOwn = [
    BLUETOOTH_ON(true),
    LOAD_STORE_LINK_SUCCESS('https://shop.example'),
    COUNTRIES([country]),
  ];
  const usersOwn = [
    SET_USER_DATA({ userId: 7, name: 'Mara' }),
    SELECTED_COUNTRY(country),
    SET_FEATURE_FLAG({ flag: 'leaderboardsEnabled', isEnabled: false }),
    LATEST_SESSION_RECEIVED({ hasUserAnySessions: false, squadDayCards: [] }),
  ];
  const untouched = rootReducer(undefined, { type: 'start' });
  const beforeAnyUser = nobodysOwn.reduce(rootReducer, untouched);
  const signedIn = usersOwn.reduce(rootReducer, beforeAnyUser);

  expect(signedIn).not.toEqual(beforeAnyUser);
  expect(beforeAnyUser).not.toEqual(untouched);
  expect(rootReducer(signedIn, logoutUserSuccess())).toEqual(beforeAnyUser);
});
