import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import ActionButton from '@/common/buttons/ActionButton';
import BodyText from '@/common/components/BodyText';

/** A line of words and links. It wraps if it is too long. */
export const LegalLinks = ({ children }: { children: ReactNode }) => (
  <View style={styles.line}>{children}</View>
);

/** The word between two links. */
export const LinkSeparator = ({ children }: { children: string }) => {
  const word = ` ${children} `;
  return <BodyText>{word}</BodyText>;
};

type LegalLinkProps = { children: string; onPress?: () => void };

export const LegalLink = ({ children, onPress }: LegalLinkProps) => (
  <ActionButton textOnlyButton textUnderline buttonStyle={styles.link} hitSlop={HIT_SLOP} onPress={onPress}>
    {children}
  </ActionButton>
);

/** The space above and below each link, so that links on two lines can be tapped separately. */
const PADDING = scaleModerate(6);

const HIT_SLOP = { top: PADDING, bottom: PADDING };

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: -PADDING,
  },
  link: {
    paddingVertical: PADDING,
  },
});
