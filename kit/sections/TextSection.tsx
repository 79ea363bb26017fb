import { StyleSheet, type TextStyle, View } from 'react-native';
import { HalvornText, LinkButton, TransText } from 'ui-components';
import uiKitColors from 'ui-components/theme/uiKitColors';
import FieldErrorView from '@/common/fields/FieldErrorView';
import appTypography from '@/common/styles/appTypography';
import { Example, Row } from '../Example';
import { reportPress } from '../reports';

const textStyles: readonly (readonly [string, TextStyle])[] = Object.entries(appTypography).filter(
  ([, style]) => 'fontSize' in style,
);

const isForWhiteScreen = (name: string) => name.includes('_LIGHT_');

const colors = Object.entries(uiKitColors).filter(
  ([, color], index, all) => all.findIndex(([, other]) => other === color) === index,
);

const TextStyles = ({ isOnWhite }: { isOnWhite: boolean }) =>
  textStyles
    .filter(([name]) => isForWhiteScreen(name) === isOnWhite)
    .map(([name, style]) => (
      <HalvornText key={name} style={[style, styles.left]}>
        {name.replace(/MARK_PRO_|(DARK|LIGHT)_THEME_/g, '').replaceAll('_', ' ')}
      </HalvornText>
    ));

const longText = 'Your longest run yet: 11.4 km in one match, most of it on the left wing.';

export const TextSection = () => (
  <>
    <Example name="HalvornText: complete, cut off, as a link">
      <HalvornText>{longText}</HalvornText>
      <HalvornText numberOfLines={1}>{longText}</HalvornText>
      <HalvornText onPress={reportPress('HalvornText')}>A text that can be tapped</HalvornText>
    </Example>
    <Example name="LinkButton: alone and inside a text">
      <LinkButton onPress={reportPress('LinkButton')}>Forgotten your password?</LinkButton>
      <HalvornText>
        No pod yet? <LinkButton onPress={reportPress('LinkButton')}>Get one</LinkButton> before the season.
      </HalvornText>
    </Example>
    <Example name="TransText">
      <TransText i18nKey="use-default-value" defaultValue="Coaches: sign in to <bold>start live</bold>" />
    </Example>
    <Example name="FieldErrorView">
      <FieldErrorView>This field is required</FieldErrorView>
    </Example>
    <Example name="Text styles for dark screens">
      <TextStyles isOnWhite={false} />
    </Example>
    <Example name="Text styles for white screens" isOnWhite>
      <TextStyles isOnWhite />
    </Example>
    <Example name="Colours">
      <Row>
        {colors.map(([name, color]) => (
          <View key={name} style={styles.color}>
            <View style={[styles.swatch, { backgroundColor: color }]} />
            <HalvornText style={styles.colorName}>{name.replaceAll('_', ' ')}</HalvornText>
          </View>
        ))}
      </Row>
    </Example>
  </>
);

const styles = StyleSheet.create({
  left: { textAlign: 'left' },
  color: { width: 76 },
  swatch: { height: 36, borderRadius: 4, borderWidth: 1, borderColor: uiKitColors.GREYS_GREY_3 },
  colorName: { fontSize: 8, lineHeight: 10, marginTop: 4 },
});
