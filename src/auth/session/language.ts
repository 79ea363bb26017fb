import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { setLocaleHeader } from '@/core/api/commonHeaders';
import { english, gbEnglish, usEnglish } from '@/core/config/AppConfig';
import { retrieveData, storeData, USER_LANGUAGE_KEY } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';
import { CHANGE_LANGUAGE, UPDATE_FORCE_RENDER_LANG } from '@/core/user/userDataSlice';
import {
  changeLanguage,
  checkIfLanguageAvailable,
  getCurrentLanguage,
  getLanguageFromLocaleCode,
} from '@/i18n/translate';
import { getDeviceLocale } from '@/platform/device/deviceLocale';
import { isIOS } from '@/platform/device/os';

const isEnglish = (locale: string) =>
  getLanguageFromLocaleCode(locale, english) || locale === usEnglish || locale === gbEnglish;

/**
 * Returns "en" for all kinds of English, and for a language without texts in the app. Other locales keep their region,
 * such as "fr-FR".
 */
const offeredLanguage = (locale: string) =>
  checkIfLanguageAvailable(locale) && !isEnglish(locale) ? locale : english;

/** Resolves to the phone's language on iOS, elsewhere to the one chosen in the app or else the account's. */
export const resolveUserLanguage = async (accountLanguage: string | undefined) => {
  if (isIOS()) {
    return offeredLanguage(getDeviceLocale());
  }
  const chosen = await retrieveData(USER_LANGUAGE_KEY);
  return offeredLanguage(typeof chosen === 'string' ? chosen : (accountLanguage ?? english));
};

/** Switches the language of the app's texts and of the server's answers. */
export const switchLanguage =
  (code: string): AppThunk =>
  (dispatch) => {
    changeLanguage(code);
    setLocaleHeader(code);
    dispatch(CHANGE_LANGUAGE(code));
  };

/** Shows the sign-in screens in the language that was chosen on this phone. */
export const restoreChosenLanguage = (): AppThunk<Promise<void>> => async (dispatch) => {
  const chosen = await retrieveData(USER_LANGUAGE_KEY);
  if (typeof chosen === 'string') {
    dispatch(switchLanguage(offeredLanguage(chosen)));
  }
};

/** Switches to the language if it is a new one. With `forceRender`, texts that are already on the screen change too. */
export const setLanguage =
  (code: string, forceRender: boolean, userId?: number): AppThunk =>
  (dispatch) => {
    const phoneLanguage = getDeviceLocale();
    const isNew = code !== getCurrentLanguage();
    if (isNew) {
      dispatch(switchLanguage(code));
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

/** Changes the language in the settings. The phone keeps this choice for every user. */
export const chooseLanguage =
  (code: string): AppThunk =>
  (dispatch, getState) => {
    storeData(USER_LANGUAGE_KEY, code);
    const forceRender = true;
    dispatch(setLanguage(code, forceRender, getState().userData.userId ?? undefined));
  };
