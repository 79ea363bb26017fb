/** In a browser window the app is drawn in a frame of at most this size. */
const LARGEST_PHONE = { width: 430, height: 932 };

export const screenSize = () => ({
  width: Math.min(window.innerWidth, LARGEST_PHONE.width),
  height: Math.min(window.innerHeight, LARGEST_PHONE.height),
});
