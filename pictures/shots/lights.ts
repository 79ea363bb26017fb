import type { Light } from '../studio/Shot';

/** Under floodlights: cool light from the front, the stand's warm light from behind. */
export const night: Light = {
  key: { from: [-0.55, 0.95, -0.5], color: [1.5, 1.55, 1.65] },
  back: { from: [0.85, 0.5, 0.75], color: [2.4, 0.8, 0.25] },
  ambient: [0.06, 0.085, 0.12],
  fog: [0.022, 0.04, 0.068],
  sky: [0.006, 0.012, 0.028],
  sun: { from: [0.5, 0, 1], color: [0, 0, 0] },
  clouds: 0,
  sunShadow: 0,
  fogReach: 90,
};

/** The sun has just gone; its light still comes over the ground. */
export const dusk: Light = {
  ...night,
  key: { from: [-0.55, 0.95, -0.5], color: [0.62, 0.74, 0.98] },
  back: { from: [0.5, 0.2, 1], color: [3.2, 1.15, 0.35] },
  ambient: [0.075, 0.085, 0.13],
  fog: [0.045, 0.048, 0.08],
  sky: [0.012, 0.028, 0.07],
  sun: { from: [0.5, 0, 1], color: [1.15, 0.36, 0.09] },
  clouds: 0.9,
  sunShadow: 1,
  fogReach: 130,
};

/** Half an hour later: blue, with a last glow. */
export const blueHour: Light = {
  ...night,
  key: { from: [-0.55, 0.95, -0.5], color: [1.0, 1.15, 1.45] },
  back: { from: [0.7, 0.35, 0.9], color: [2.5, 0.85, 0.28] },
  ambient: [0.06, 0.09, 0.15],
  fog: [0.032, 0.055, 0.105],
  sky: [0.01, 0.026, 0.075],
  sun: { from: [-0.4, 0, 1], color: [0.42, 0.13, 0.05] },
  clouds: 0.8,
  sunShadow: 0,
  fogReach: 110,
};

export const dawn: Light = {
  ...dusk,
  key: { from: [-0.45, 0.95, -0.6], color: [0.75, 0.8, 0.95] },
  back: { from: [-0.6, 0.26, 1], color: [2.9, 1.35, 0.7] },
  ambient: [0.09, 0.1, 0.13],
  fog: [0.085, 0.09, 0.12],
  sky: [0.03, 0.06, 0.12],
  sun: { from: [-0.6, 0, 1], color: [0.85, 0.42, 0.24] },
  clouds: 0.5,
  fogReach: 75,
};

export const mist: Light = {
  ...night,
  key: { from: [-0.55, 0.95, -0.5], color: [1.0, 1.1, 1.25] },
  back: { from: [0.5, 0.4, 1], color: [1.9, 0.85, 0.4] },
  ambient: [0.09, 0.115, 0.15],
  fog: [0.06, 0.082, 0.11],
  sky: [0.025, 0.04, 0.065],
  fogReach: 34,
};

export const rain: Light = {
  ...night,
  key: { from: [-0.55, 0.95, -0.5], color: [1.1, 1.2, 1.4] },
  fog: [0.03, 0.045, 0.07],
  fogReach: 60,
};
