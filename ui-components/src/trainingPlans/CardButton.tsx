import { StyleSheet } from 'react-native';
import { HalvornButton, type HalvornButtonProps } from 'ui-components/buttons/HalvornButton';
import { scaleModerate } from 'ui-components/theme/scale';

type CardButtonProps = Omit<HalvornButtonProps, 'noFlex' | 'buttonStyle' | 'childrenContainerStyle'> & {
  children: string;
};

/** A button that is tall enough to hit with cold fingers. */
export const CardButton = ({ children, ...props }: CardButtonProps) => (
  <HalvornButton {...props} noFlex buttonStyle={styles.tall} childrenContainerStyle={styles.tall}>
    {children.toUpperCase()}
  </HalvornButton>
);

const HEIGHT = scaleModerate(52);

const styles = StyleSheet.create({
  tall: { height: HEIGHT, minHeight: HEIGHT, maxHeight: HEIGHT },
});
