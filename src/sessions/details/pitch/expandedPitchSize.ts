import { PITCH_BOX } from './pitchDrawings';

const RATIO = PITCH_BOX.width / PITCH_BOX.height;

/** The height in points of the texts below the map. */
const TEXTS_HEIGHT = 200;

/** The size of a map that fills the screen. Android leaves a little more room than iOS. */
export const expandedPitchSize = (screen: { width: number; height: number }, isIOS: boolean) => {
  let pageWidth = screen.width - 60;
  let pageHeight = pageWidth / RATIO + TEXTS_HEIGHT;
  if (screen.height < pageHeight + 150) {
    pageHeight = screen.height - 150;
    pageWidth = RATIO * pageHeight;
  }
  const boxRatio = isIOS ? 0.66 : 0.76;
  if (pageWidth > screen.width - 40) {
    pageWidth = screen.width - 40;
    pageHeight = pageWidth / boxRatio + TEXTS_HEIGHT;
  }
  const mapHeight = (0.9 * pageWidth) / boxRatio;
  return { pageHeight, margin: 0.05 * pageWidth, mapWidth: RATIO * mapHeight };
};
