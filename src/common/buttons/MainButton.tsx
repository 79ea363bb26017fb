import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import appColors from '@/common/styles/appColors';
import ActionButton from './ActionButton';

type MainButtonProps = Omit<
  ComponentProps<typeof ActionButton>,
  'noFlex' | 'buttonStyle' | 'childrenContainerStyle' | 'children'
> & {
  children: string;
  /** Set this for a button that deletes something permanently. */
  isDestructive?: boolean;
};

/** A `primary` or `secondary` button, as wide as the page and tall enough to hit with cold fingers. */
export const MainButton = ({ children, isDestructive = false, ...props }: MainButtonProps) => (
  <ActionButton
    {...props}
    noFlex
    buttonStyle={styles.tall}
    childrenContainerStyle={[styles.tall, isDestructive && !props.disabled && styles.destructive]}
  >
    {children.toUpperCase()}
  </ActionButton>
);

export const MAIN_BUTTON_HEIGHT = scaleModerate(48);

const styles = StyleSheet.create({
  destructive: { backgroundColor: appColors.SEMANTIC_ALERT_RED_LIGHT },
  tall: { height: MAIN_BUTTON_HEIGHT, minHeight: MAIN_BUTTON_HEIGHT, maxHeight: MAIN_BUTTON_HEIGHT },
});
