import { brandColors } from 'ui-components/theme/brandColors';

const appColors = {
  ...brandColors,
  ORANGE_TINT_ORANGE_TINT_7: '#ff7700',
  transparent: '#00000000',
} as const;

export default appColors;

export const gradients = {
  heatmapGradients: {
    0.4: 'rgb(0 , 27, 167)',
    0.65: 'rgb(0, 0,255)',
    0.75: 'rgb(0, 255,255)',
    0.85: 'rgb(0, 255,0)',
    0.95: 'rgb(255, 255, 0)',
    0.96: 'rgb(255, 255, 0)',
    0.99: 'rgb(255,84,22)',
  },
} as const;
