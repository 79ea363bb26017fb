type KeyPress = { key: string; repeat?: boolean; preventDefault: () => void };

/**
 * In a browser, the space key presses only elements with the role "button", so check boxes and the like handle it
 * here.
 */
export const spaceKeyProps = (onPress?: () => void) => ({
  onKeyDownCapture: (event: KeyPress) => {
    if (event.key !== ' ') return;
    event.preventDefault();
    if (!event.repeat) onPress?.();
  },
});
