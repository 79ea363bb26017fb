import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { actionLabel } from 'ui-components/buttons/actionLabel';
import { HalvornButton } from 'ui-components/buttons/HalvornButton';
import { HalvornText } from 'ui-components/text/HalvornText';
import { TransText } from 'ui-components/text/TransText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { HalvornOneCard } from './HalvornOneCard';

type LoginUserTypeCardProps = {
  titleText?: string;
  bodyText?: string;
  buttonText: string;
  buttonAction?: () => void;
  buttonStyle?: StyleProp<ViewStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
  /** The look of the card's button, as in `HalvornButton`. */
  primary?: boolean;
  secondary?: boolean;
  orangeOutline?: boolean;
  /** Adds a second, smaller button with a question before it. */
  secondaryButton?: boolean;
  /** The question before the second button. */
  secondaryText?: string;
  secondaryButtonText?: string;
  secondaryButtonAction?: () => void;
  /** A translated text. Its parts between `<bold>` and `</bold>` are shown in bold. */
  footerText?: string;
  buttonTestID?: string;
};

/** One way to use the app, such as in a team, with a button to sign up or in. */
export const LoginUserTypeCard = ({
  titleText,
  bodyText,
  buttonText,
  buttonAction,
  buttonStyle,
  buttonTextStyle,
  primary,
  secondary,
  orangeOutline,
  secondaryButton,
  secondaryText,
  secondaryButtonText = '',
  secondaryButtonAction,
  footerText,
  buttonTestID,
}: LoginUserTypeCardProps) => (
  <HalvornOneCard
    title={titleText}
    cardTitleStyle={uiKitTypography.HEADING_2}
    cardHeaderStyle={styles.header}
    cardContainerStyle={styles.card}
  >
    <HalvornText style={styles.body}>{bodyText}</HalvornText>
    <HalvornButton
      primary={primary}
      secondary={secondary}
      orangeOutline={orangeOutline}
      buttonStyle={buttonStyle}
      textStyle={buttonTextStyle}
      accessibilityLabel={actionLabel(buttonText, titleText)}
      buttonTestID={buttonTestID}
      onPress={buttonAction}
    >
      {buttonText.toUpperCase()}
    </HalvornButton>
    {secondaryButton && (
      <View style={styles.secondaryRow}>
        <HalvornText style={styles.secondaryText}>{secondaryText}</HalvornText>
        <HalvornButton
          textOnlyButton
          textStyle={uiKitTypography.BUTTON}
          hitSlop={HIT_SLOP}
          onPress={secondaryButtonAction}
        >
          {secondaryButtonText.toUpperCase()}
        </HalvornButton>
      </View>
    )}
    {/* No table has this key, so the text that is already translated is shown. */}
    {footerText && <TransText i18nKey="use-default-value" defaultValue={footerText} style={styles.footer} />}
  </HalvornOneCard>
);

/** Extends the second button's touch area only downwards, since the first button is directly above. */
const HIT_SLOP = { bottom: 24 };

const styles = StyleSheet.create({
  card: {
    marginBottom: scaleModerate(16),
    marginHorizontal: scaleModerate(16),
  },
  header: {
    paddingTop: 16,
    paddingBottom: 0,
    marginBottom: 0,
  },
  body: {
    ...uiKitTypography.BODY_1,
    marginBottom: scaleModerate(18),
  },
  secondaryRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scaleModerate(12),
    marginHorizontal: scaleModerate(24),
    marginBottom: scaleModerate(4),
  },
  secondaryText: {
    ...uiKitTypography.BODY_2,
    flexShrink: 1,
  },
  footer: {
    ...uiKitTypography.CAPTION_1,
    marginTop: scaleModerate(16),
  },
});
