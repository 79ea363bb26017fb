/** Keeps a hidden tab's layout and scroll positions, but costs nothing there and lets no key get in. */
export const tabStyle = (isShown: boolean) => ({
  flex: 1,
  contentVisibility: isShown ? 'visible' : 'hidden',
});
