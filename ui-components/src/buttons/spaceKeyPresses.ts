type KeyPress = { key: string; repeat?: boolean; preventDefault: () => void };

/** In a browser the space key presses only what has the role "button"; check controls need a hand. */
export const spaceKeyPresses = (onPress?: () => void) => ({
  onKeyDownCapture: (event: KeyPress) => {
    if (event.key !== ' ') return;
    event.preventDefault();
    if (!event.repeat) onPress?.();
  },
});
