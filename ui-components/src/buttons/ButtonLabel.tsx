import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type Text, type TextStyle } from 'react-native';
import { HalvornText } from 'ui-components/text/HalvornText';
import { blockDoubleTap } from '@/platform/controls/strayTaps';

interface ButtonLabelProps {
  children?: ReactNode;
  style: TextStyle;
  /** Added to `style` if the label does not fit on one line. */
  longStyle: TextStyle | undefined;
  textStyle: StyleProp<TextStyle>;
}

/** A button's label. It is measured before it is shown, since a label with two lines gets another style. */
export const ButtonLabel = ({ children, style, longStyle, textStyle }: ButtonLabelProps) => {
  const text = useRef<Text>(null);
  const [isLong, setIsLong] = useState(false);
  const measure = () => {
    // Reading a height makes a browser lay out the page at once, so only labels that may need `longStyle` are measured.
    if (!longStyle || !style.lineHeight) return;
    const height = text.current?.offsetHeight ?? 0;
    // Heights are rounded to whole pixels, so anything above one and a half lines counts as two.
    if (height > 1.5 * style.lineHeight) setIsLong(true);
  };
  useLayoutEffect(measure);
  // The next step often has its button in the same place. The second tap of a double tap must not press it.
  useEffect(blockDoubleTap, []);
  return (
    <HalvornText
      ref={text}
      // This also runs when a hidden tab with this button is shown, or when the button gets narrower.
      onLayout={longStyle && measure}
      style={[styles.label, style, isLong && longStyle, textStyle]}
    >
      {children}
    </HalvornText>
  );
};

const styles = StyleSheet.create({
  label: {
    alignSelf: 'center',
    flexShrink: 1,
    textAlign: 'center',
  },
});
