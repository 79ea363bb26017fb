import { getUrlParameter } from '@/platform/device/getUrlParameter';

const [top = 0, bottom = 0] = (getUrlParameter('insets') ?? '').split(',').map((edge) => Number(edge) || 0);
const insets = { top, bottom, left: 0, right: 0 };

/** A browser has no such edges; `?insets=24,48` simulates a phone's top and bottom ones. */
export const useInsets = () => insets;
