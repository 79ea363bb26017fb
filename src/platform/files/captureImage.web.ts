const TRANSPARENT = 'rgba(0, 0, 0, 0)';

/** JPEG has no transparency, so the picture gets the background that shines through on the page. */
const backgroundOf = (element: HTMLElement | null): string => {
  if (!element) return '#000000';
  const colour = getComputedStyle(element).backgroundColor;
  return colour === TRANSPARENT ? backgroundOf(element.parentElement) : colour;
};

const wholeContent = ({ scrollWidth, scrollHeight }: HTMLElement) => ({
  width: scrollWidth,
  height: scrollHeight,
  style: { overflow: 'visible', maxHeight: 'none' },
  // `restoreScrollPosition` moves scrolled content with a transform. Without that transform, the whole content
  // is shown from its start. Scroll views inside it keep their positions.
  onCloneNode: (copy: Node) => {
    if (copy instanceof HTMLElement && copy.firstElementChild instanceof HTMLElement) {
      copy.firstElementChild.style.transform = '';
    }
  },
});

export const captureImage = async (view: unknown, isWhole: boolean) => {
  if (!(view instanceof HTMLElement)) throw new Error('Only a rendered view can be captured');
  const { domToJpeg } = await import('modern-screenshot');
  return domToJpeg(view, {
    quality: 0.8,
    scale: window.devicePixelRatio,
    backgroundColor: backgroundOf(view),
    features: { restoreScrollPosition: true },
    ...(isWhole && wholeContent(view)),
  });
};
