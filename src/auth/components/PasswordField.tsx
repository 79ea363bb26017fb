import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import BoxInputField from '@/common/fields/BoxInputField';

/** A password field with a padlock in front of it. */
export const PasswordField = (props: ComponentProps<typeof BoxInputField>) => (
  <BoxInputField
    secureTextEntry
    showLeftImage
    leftImageSrc="lockWhite"
    autoCapitalize="none"
    autoCorrect={false}
    containerStyle={styles.field}
    {...props}
  />
);

const styles = StyleSheet.create({ field: { marginTop: scaleModerate(8) } });
