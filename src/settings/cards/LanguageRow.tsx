import { chooseLanguage } from '@/auth/session/language';
import { CommandRow, SettingsPickerRow, SettingsRow } from '@/common/settingsList/SettingsCard';
import { useAppDispatch } from '@/core/store/hooks';
import { availableLocale, type LanguageCode } from '@/i18n/availableLocale';
import { getCurrentLanguage, translate } from '@/i18n/translate';
import { isIOS } from '@/platform/device/os';
import { openPhoneSetting } from './openSetting';

/** Each name is written in its own language, so that users find theirs whatever the app's language is. */
const NAMES: Readonly<Record<LanguageCode, string>> = {
  en: 'English',
  fr: 'Français',
  it: 'Italiano',
  de: 'Deutsch',
  es: 'Español',
};

const languages = availableLocale.map(({ localeISO }) => localeISO);

/** Ignores the region in a language code such as `en-GB`. */
const isShown = (code: LanguageCode) => code === getCurrentLanguage().split('-', 1)[0];

/** On an iPhone, the user chooses the app's language in the phone's settings. */
const PhoneLanguageRows = ({ language }: { language: string }) => (
  <>
    <SettingsRow textOnly heading={translate('settingsScreen.Language')} text={language} />
    <CommandRow
      text={translate('settingsScreen.Change Language')}
      onPress={openPhoneSetting('Change Preferred Language Button Pressed')}
    />
  </>
);

export const LanguageRow = () => {
  const dispatch = useAppDispatch();
  const language = NAMES[languages.find(isShown) ?? 'en'];

  const choose = (name: string) => {
    const code = languages.find((offered) => NAMES[offered] === name);
    if (code) {
      dispatch(chooseLanguage(code));
    }
  };

  return isIOS() ? (
    <PhoneLanguageRows language={language} />
  ) : (
    <SettingsPickerRow
      heading={translate('settingsScreen.Language')}
      prompt={translate('settingsScreen.Change Language')}
      value={language}
      onValueChange={choose}
      testID="languagePickerButton"
    >
      {languages.map((code) => ({ key: code, value: NAMES[code], label: NAMES[code] }))}
    </SettingsPickerRow>
  );
};
