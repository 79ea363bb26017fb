// The code that the first scene does not need. In the browser, it is a separate file that loads while the logo is
// shown.
export { startUp } from './landing/startUp';
export { sceneScreens } from './sceneScreens';
export { OfflineModeBanner } from './shell/OfflineModeBanner';
export { Overlays } from './shell/Overlays';
