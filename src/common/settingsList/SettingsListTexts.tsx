import { StyleSheet, type TextStyle, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';

export type SettingsListTextsProps = {
  /** The setting's value or, together with one of the next two, the setting's name. */
  text?: string;
  /** A caption under the text. */
  additionalText?: string;
  /** Shown next to the text. */
  subText?: string;
  /** The label of a row that performs an action. */
  settingText?: string;
  /** Like `settingText`, but looks like a link. */
  buttonText?: string;
  tintColor?: string;
  maxNumberOfLines?: number;
  testIDForText?: string;
};

/**
 * The texts of a settings row. The first of `additionalText`, `subText`, `settingText` and `buttonText` decides the
 * layout.
 */
export const SettingsListTexts = ({
  text,
  additionalText,
  subText,
  settingText,
  buttonText,
  tintColor,
  maxNumberOfLines = 1,
  testIDForText,
}: SettingsListTextsProps) => {
  const tint: TextStyle | undefined = tintColor ? { color: tintColor } : undefined;

  if (additionalText) {
    return (
      <View style={styles.column}>
        <BodyText style={[styles.captioned, tint]} numberOfLines={1} testID={testIDForText}>
          {text}
        </BodyText>
        <BodyText style={[styles.caption, tint]} numberOfLines={maxNumberOfLines}>
          {additionalText}
        </BodyText>
      </View>
    );
  }
  if (subText) {
    return (
      <View style={styles.row}>
        <BodyText style={[styles.bold, tint]} numberOfLines={1}>
          {text}
        </BodyText>
        <BodyText style={[styles.subText, tint]} numberOfLines={maxNumberOfLines}>
          {subText}
        </BodyText>
      </View>
    );
  }
  if (settingText) return <BodyText style={[styles.bold, tint]}>{settingText}</BodyText>;
  if (buttonText) return <BodyText style={[styles.bold, styles.link, tint]}>{buttonText}</BodyText>;
  return (
    <BodyText style={[styles.value, tint]} numberOfLines={maxNumberOfLines} testID={testIDForText}>
      {text}
    </BodyText>
  );
};

const { MARK_PRO_DARK_THEME_BODY_BODY_1, MARK_PRO_DARK_THEME_BODY_BODY_2 } = appTypography;

const styles = StyleSheet.create({
  column: {
    flex: 1,
    justifyContent: 'center',
  },
  captioned: {
    ...MARK_PRO_DARK_THEME_BODY_BODY_2,
    marginBottom: scaleModerate(5),
  },
  caption: appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
  row: {
    flex: 1,
    flexDirection: 'row',
    justifyContent: 'flex-start',
  },
  bold: MARK_PRO_DARK_THEME_BODY_BODY_2,
  subText: {
    ...MARK_PRO_DARK_THEME_BODY_BODY_1,
    flexShrink: 1,
    marginLeft: scaleModerate(4),
  },
  link: {
    color: appColors.PRIMARY_HALVORN_ORANGE,
    textDecorationLine: 'underline',
  },
  value: {
    ...MARK_PRO_DARK_THEME_BODY_BODY_1,
    flex: 1,
    textAlign: 'right',
  },
});
