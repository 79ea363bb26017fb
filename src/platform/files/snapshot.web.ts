const CLEAR = 'rgba(0, 0, 0, 0)';

/** A JPEG picture has no clear parts: what shines through on the page is painted below. */
const groundOf = (element: HTMLElement | null): string => {
  if (!element) return '#000000';
  const colour = getComputedStyle(element).backgroundColor;
  return colour === CLEAR ? groundOf(element.parentElement) : colour;
};

const wholeContent = ({ scrollWidth, scrollHeight }: HTMLElement) => ({
  width: scrollWidth,
  height: scrollHeight,
  style: { overflow: 'visible', maxHeight: 'none' },
  // The whole is seen from its start; what lies inside stays where it was scrolled to.
  onCloneNode: (copy: Node) => {
    if (copy instanceof HTMLElement && copy.firstElementChild instanceof HTMLElement) {
      copy.firstElementChild.style.transform = '';
    }
  },
});

export const takeSnapshot = async (view: unknown, isWhole: boolean) => {
  if (!(view instanceof HTMLElement)) throw new Error('Only a drawn view has a picture');
  const { domToJpeg } = await import('modern-screenshot');
  return domToJpeg(view, {
    quality: 0.8,
    scale: window.devicePixelRatio,
    backgroundColor: groundOf(view),
    features: { restoreScrollPosition: true },
    ...(isWhole && wholeContent(view)),
  });
};
