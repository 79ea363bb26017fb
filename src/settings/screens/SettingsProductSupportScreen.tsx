import { FlatList, StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import { renderPageScroll } from '@/common/screens/PageScroll';
import { TitledScreen } from '@/common/screens/TitledScreen';
import appTypography from '@/common/styles/appTypography';
import { isIphoneXOrLarger } from '@/core/device/deviceChecks';
import type { TranslationKey } from '@/i18n/tables/en';
import { translate } from '@/i18n/translate';
import { PictureCard } from '@/settings/components/PictureCard';

interface HowTo {
  picture: string;
  title: TranslationKey;
  text: TranslationKey;
}

/** The instructions, in the order in which a player needs them. */
const howTos: readonly HowTo[] = [
  {
    picture: 'HomePodFTU2.png',
    title: 'settingsProductSupportScreen.Inserting your Halvorn One Pod',
    text: 'settingsProductSupportScreen.Insert the Pod into the vest pocket with the lights facing outwards and logo at the bottom If done correctly, the lights will turn on',
  },
  {
    picture: 'HomePodFTU3.png',
    title: 'settingsProductSupportScreen.Start recording your session',
    text: 'settingsProductSupportScreen.The Halvorn One Pod will automatically start recording the moment you start moving Insert it into the vest just before your session',
  },
  {
    picture: 'HomePodFTU4.png',
    title: 'settingsProductSupportScreen.Stop recording your session',
    text: 'settingsProductSupportScreen.To automatically stop the recording, just remove the Pod from the vest after your session',
  },
  {
    picture: 'HomePodFTU5.png',
    title: 'settingsProductSupportScreen.Sync your Halvorn One Pod and set up your Calendar',
    text: 'settingsProductSupportScreen.Sync your data and schedule your upcoming sessions Our Trevani will give you tailored sports science advice to get you ready for your next match',
  },
  {
    picture: 'HomePodFTU6.png',
    title: 'settingsProductSupportScreen.Charge your Halvorn One Pod',
    text: 'settingsProductSupportScreen.Charge the Halvorn One Pod by placing it on the charging dock with the lights facing upwards Remember to always charge before a session',
  },
  {
    picture: 'HomePodFTU7.png',
    title: 'settingsProductSupportScreen.Fully charged',
    text: 'settingsProductSupportScreen.The Halvorn One Pod is fully charged when all of the lights are switched on It takes about 2 hours to fully charge from a flat battery',
  },
  {
    picture: 'HomePodFTU8.png',
    title: 'settingsProductSupportScreen.Transporting your Halvorn One Pod',
    text: "settingsProductSupportScreen.If you want to transport the Halvorn One Pod in the vest without turning it 'on', put it in the pocket but with the word Halvorn One facing you instead",
  },
];

/** How to use the pod. */
export const SettingsProductSupportScreen = () => (
  <TitledScreen scene="settingProductSupport" title={translate('common.Product Support')}>
    <FlatList
      renderScrollComponent={renderPageScroll}
      data={howTos}
      keyExtractor={({ picture }) => picture}
      contentContainerStyle={styles.list}
      renderItem={({ item: { picture, title, text } }) => (
        <PictureCard
          picture={picture}
          title={translate(title)}
          titleStyle={isIphoneXOrLarger() && styles.largeTitle}
          text={translate(text)}
        />
      )}
    />
  </TitledScreen>
);

const styles = StyleSheet.create({
  list: { gap: scaleModerate(16), padding: scaleModerate(16), paddingTop: 0 },
  largeTitle: appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2,
});
