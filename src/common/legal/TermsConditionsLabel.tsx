import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import { translate } from '@/i18n/translate';
import { LegalLink, LegalLinks, LinkSeparator } from './LegalLinks';

type TermsConditionsLabelProps = {
  /** The words before the links. */
  children?: ReactNode;
  onTermsConditionsPress?: () => void;
  onPrivacyPolicyPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
};

const TermsConditionsLabel = ({
  children,
  onTermsConditionsPress,
  onPrivacyPolicyPress,
  containerStyle,
}: TermsConditionsLabelProps) => (
  <View style={[styles.container, containerStyle]}>
    <LegalLinks>
      <BodyText>{children}</BodyText>
      <LegalLink onPress={onTermsConditionsPress}>
        {translate('termsConditionsLabel.Terms & Conditions')}
      </LegalLink>
      <LinkSeparator>{translate('termsConditionsLabel.and')}</LinkSeparator>
      <LegalLink onPress={onPrivacyPolicyPress}>{translate('common.Privacy Policy')}</LegalLink>
    </LegalLinks>
  </View>
);

const styles = StyleSheet.create({
  container: {
    marginTop: scaleModerate(15),
    marginBottom: scaleModerate(4),
    paddingBottom: scaleModerate(5),
  },
});

export default TermsConditionsLabel;
