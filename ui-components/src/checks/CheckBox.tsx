import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { spaceKeyProps } from 'ui-components/buttons/spaceKeyProps';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';
import { TickMark } from './TickMark';
import { TickSquare } from './TickSquare';

type CheckBoxProps = {
  /** The initial state. After that, only taps change it. */
  checked?: boolean;
  onChange?: (isChecked: boolean) => void;
  accessibilityLabel?: string;
  testID?: string;
};

const CheckBox = ({ checked = false, onChange, accessibilityLabel, testID }: CheckBoxProps) => {
  const [isTicked, setTicked] = useState(checked);

  const toggle = () => {
    onChange?.(!isTicked);
    setTicked(!isTicked);
  };

  return (
    <TickSquare isTicked={isTicked} style={styles.square}>
      <Pressable
        style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
        hitSlop={HIT_SLOP}
        onPress={toggle}
        {...spaceKeyProps(toggle)}
        accessibilityRole="checkbox"
        aria-checked={isTicked}
        accessibilityLabel={accessibilityLabel}
        testID={testID}
      >
        {isTicked && <TickMark />}
      </Pressable>
    </TickSquare>
  );
};

const HIT_SLOP = { top: 20, bottom: 30, left: 50, right: 50 };

const styles = StyleSheet.create({
  square: {
    borderWidth: 1,
    marginRight: scaleModerate(5),
  },
  touch: {
    flex: 1,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: {
    backgroundColor: uiKitColors.PRIMARY_HALVORN_WHITE,
  },
});

export default CheckBox;
