import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type Text, type TextStyle } from 'react-native';
import { HalvornText } from 'ui-components/text/HalvornText';
import { leadOn } from '@/platform/controls/strayTaps';

interface ButtonLabelProps {
  children?: ReactNode;
  style: TextStyle;
  /** Laid over it when the label does not fit into one line. */
  longStyle: TextStyle | undefined;
  textStyle: StyleProp<TextStyle>;
}

/** A button's text, which is measured before it can be seen. */
export const ButtonLabel = ({ children, style, longStyle, textStyle }: ButtonLabelProps) => {
  const text = useRef<Text>(null);
  const [isLong, setIsLong] = useState(false);
  const measure = () => {
    const { lineHeight = Number.POSITIVE_INFINITY } = style;
    if (longStyle && (text.current?.offsetHeight ?? 0) > 1.5 * lineHeight) {
      setIsLong(true);
    }
  };
  useLayoutEffect(measure);
  // The next step often has its button where the last one was pressed.
  useEffect(leadOn, []);
  return (
    <HalvornText
      ref={text}
      // Comes again when the button appears in a hidden tab, or gets narrower.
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
