/** A hidden tab keeps its layout and scroll positions, but is not drawn and can't get the keyboard's focus. */
export const tabStyle = (isShown: boolean) => ({
  flex: 1,
  contentVisibility: isShown ? 'visible' : 'hidden',
});
