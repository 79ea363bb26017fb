import { getUrlParameter } from '@/platform/device/getUrlParameter';

const [top = 0, bottom = 0] = (getUrlParameter('insets') ?? '').split(',').map((edge) => Number(edge) || 0);
const insets = { top, bottom, left: 0, right: 0 };

/** A browser has no insets, but `?insets=24,48` simulates those at the top and bottom of a phone. */
export const useInsets = () => insets;
