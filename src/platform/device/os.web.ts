import { getUrlParameter } from './getUrlParameter';

export type OsName = 'ios' | 'android' | 'web';

/** `?platform=ios` shows the iOS look, so that it can be checked without an iPhone. */
const looksLikeIOS = getUrlParameter('platform') === 'ios';

export const osName = (): OsName => 'web';

/** Higher than any version, so that no exception for old phones applies in a browser. */
export const osVersion = () => Number.POSITIVE_INFINITY;

export const isIOS = () => looksLikeIOS;
export const isAndroid = () => false;
export const isWeb = () => true;
