import uiKitColors from './uiKitColors';

/** A thin grey line along the top of a card or a sheet. */
export const topEdge = {
  boxShadow: [{ offsetX: 0, offsetY: -1, blurRadius: 0, color: uiKitColors.GREYS_GREY_4 }],
};
