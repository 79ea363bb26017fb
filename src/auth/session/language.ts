import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { setLocaleHeader } from '@/core/api/commonHeaders';
import { english, gbEnglish, usEnglish } from '@/core/config/AppConfig';
import { retrieveData, storeData, USER_LANGUAGE_KEY } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';
import {
  changeLanguage,
  checkIfLanguageAvailable,
  getCurrentLanguage,
  getLanguageFromLocaleCode,
} from '@/i18n/translate';
import { getDeviceLocale } from '@/platform/device/deviceLocale';
import { isIOS } from '@/platform/device/os';
import { CHANGE_LANGUAGE, UPDATE_FORCE_RENDER_LANG } from '@/profile/userData/userDataSlice';

/** Anything that is no other language of the app's is English; a region stays: fr-FR is fr-FR. */
const offeredLanguage = (locale: string) =>
  checkIfLanguageAvailable(locale) &&
  !getLanguageFromLocaleCode(locale, english) &&
  locale !== usEnglish &&
  locale !== gbEnglish
    ? locale
    : english;

/** The language chosen on this phone wins over the account's, and on iOS the phone's own over both. */
export const resolveUserLanguage = async (accountLanguage: string | undefined) => {
  if (isIOS()) {
    return offeredLanguage(getDeviceLocale());
  }
  const chosen = await retrieveData(USER_LANGUAGE_KEY);
  return offeredLanguage(typeof chosen === 'string' ? chosen : (accountLanguage ?? english));
};

/** Every text that is looked up from now on, and every answer of the server, comes in this language. */
export const speak =
  (code: string): AppThunk =>
  (dispatch) => {
    changeLanguage(code);
    setLocaleHeader(code);
    dispatch(CHANGE_LANGUAGE(code));
  };

/** `forceRender` also turns the texts that are on screen already. */
export const setLanguage =
  (code: string, forceRender: boolean, userId?: number): AppThunk =>
  (dispatch) => {
    storeData(USER_LANGUAGE_KEY, code);
    const phoneLanguage = getDeviceLocale();
    const isNew = code !== getCurrentLanguage();
    if (isNew) {
      dispatch(speak(code));
    }
    if (isNew || phoneLanguage !== code) {
      MixpanelInstance.track('Language Set', {
        'User ID': userId,
        'Current Phone Language': phoneLanguage,
        'App Language': code,
        ScreenName: 'Language',
      });
    }
    if (isNew && forceRender) {
      dispatch(UPDATE_FORCE_RENDER_LANG(code));
    }
  };
