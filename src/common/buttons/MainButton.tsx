import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import ActionButton from './ActionButton';

type MainButtonProps = Omit<
  ComponentProps<typeof ActionButton>,
  'noFlex' | 'buttonStyle' | 'childrenContainerStyle' | 'children'
> & { children: string };

/** A `primary` or `secondary` button, as wide as the page and high enough for a cold thumb. */
export const MainButton = ({ children, ...props }: MainButtonProps) => (
  <ActionButton {...props} noFlex buttonStyle={styles.tall} childrenContainerStyle={styles.tall}>
    {children.toUpperCase()}
  </ActionButton>
);

export const MAIN_BUTTON_HEIGHT = scaleModerate(48);

const styles = StyleSheet.create({
  tall: { height: MAIN_BUTTON_HEIGHT, minHeight: MAIN_BUTTON_HEIGHT, maxHeight: MAIN_BUTTON_HEIGHT },
});
