import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HalvornText, LabelledCheckBox, LinkButton, scaleModerate } from 'ui-components';
import FieldErrorView from '@/common/fields/FieldErrorView';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';

interface TermsAgreementViewProps {
  /** Whether the box is ticked at first. */
  checked?: boolean;
  onPress: (hasAgreed: boolean) => void;
  showWarning?: boolean;
  warningMessage?: string;
  style?: StyleProp<ViewStyle>;
  errorStyle?: StyleProp<ViewStyle>;
}

type LegalScene = 'settingsEula' | 'settingTsAndCs' | 'settingsPrivacyPolicy';

const Link = ({ scene, children }: { scene: LegalScene; children: ReactNode }) => (
  <LinkButton textStyle={styles.link} onPress={() => router.open(scene)}>
    {children}
  </LinkButton>
);

/** The checkbox with which every new user must accept the terms. */
export const TermsAgreementView = ({
  checked,
  onPress,
  showWarning = false,
  warningMessage,
  style,
  errorStyle,
}: TermsAgreementViewProps) => {
  const comma = ', ';
  const and = ` ${translate('common.and')} `;
  const understanding = `. ${translate('common.I understand how the Privacy Policy')} `;
  const agreement = translate('common.I agree that I have read and accept the Halvorn One');
  const licence = translate('common.End User Licence Agreement');
  const terms = translate('common.Terms and Conditions');
  const privacy = translate('common.Halvorns Privacy Policy');
  return (
    <View testID="halvornTermsView">
      <LabelledCheckBox
        checked={checked}
        onPress={onPress}
        style={style}
        accessibilityLabel={[agreement, licence, comma, terms, and, privacy, understanding].join('')}
      >
        <HalvornText style={styles.text}>
          {agreement}
          <Link scene="settingsEula">{licence}</Link>
          {comma}
          <Link scene="settingTsAndCs">{terms}</Link>
          {and}
          <Link scene="settingsPrivacyPolicy">{privacy}</Link>
          {understanding}
        </HalvornText>
      </LabelledCheckBox>
      <FieldErrorView style={errorStyle}>{showWarning && warningMessage}</FieldErrorView>
    </View>
  );
};

/** Keeps the links of two lines far enough apart to tap. */
const LINE_HEIGHT = scaleModerate(28);

const styles = StyleSheet.create({
  text: { ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1, lineHeight: LINE_HEIGHT },
  link: {
    ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1_BOLD,
    lineHeight: LINE_HEIGHT,
    color: appColors.PRIMARY_HALVORN_ORANGE,
  },
});
