/** Otherwise the browser scrolls and zooms the page, or selects its texts. */
export const dragSurfaceStyle = { touchAction: 'none', userSelect: 'none', cursor: 'grab' };

export const ownLayerStyle = { willChange: 'transform' };

export const pullSurfaceStyle = { touchAction: 'pan-x', userSelect: 'none' };
