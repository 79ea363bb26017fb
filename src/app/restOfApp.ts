// All that the first scene does without. In the browser it is a file of its own, which arrives behind the logo.
export { startUp } from './landing/startUp';
export { sceneScreens } from './sceneScreens';
export { OfflineModeBanner } from './shell/OfflineModeBanner';
export { Overlays } from './shell/Overlays';
