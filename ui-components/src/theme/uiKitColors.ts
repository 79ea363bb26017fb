import { brandColors } from './brandColors';

const uiKitColors = {
  ...brandColors,
  SEMANTIC_ALERT_RED_TEXT: '#FF9494',
  SEMANTIC_SUCCESS_GREEN_TEXT: '#95D0AF',
  SEMANTIC_LIGHT_SURFACE_SUCCESS_GREEN: '#3A825C',
  GOLD: '#D5B23F',
  SILVER: '#C3C7C7',
  BRONZE: '#CA966E',
  GREEN: '#4CAB66',
  HALVORN_GREY_55595C: '#55595C',
} as const;

export default uiKitColors;
