import { TargetServer } from '@/core/config/AppConfig';
import { isAndroid, isIOS, osVersion } from '@/platform/device/os';
import { screenSize } from '@/platform/screen/screenSize';

/*
 * Guesses which phone this is, mostly from the size of its screen, so that layouts can differ. All sizes are in
 * points, not in pixels.
 */

/** The longer side of the first iPhones without a home button. */
const TALL = 812;

export const isIphoneX = () => {
  const { width, height } = screenSize();
  return isIOS() && (height === TALL || width === TALL);
};

export const isIphoneXOrLarger = () => {
  const { width, height } = screenSize();
  return isIOS() && (height >= TALL || width >= TALL);
};

export const isIOSVersionEqualGreaterThan = (version: number) => osVersion() >= version;

/** Despite its name, this is true for every iPhone with a version of iOS before 11. */
export const isIphoneSE = () => isIOS() && !isIOSVersionEqualGreaterThan(11);

/** Also true for other iPhones with a screen of this size. */
export const isIphoneSESecond = () => {
  const { width, height } = screenSize();
  return isIOS() && height === 667 && width === 375;
};

export const isSmallIphone = () => {
  const { width, height } = screenSize();
  return isIOS() && height <= 600 && width <= 360;
};

export const isNormalSizeIphone = () => isIOS() && !isSmallIphone() && !isIphoneXOrLarger();

export const isSmallAndroid = () => {
  const { width, height } = screenSize();
  return isAndroid() && height <= 700 && width <= 450;
};

export const isSmallScreen = () => isSmallAndroid() || isSmallIphone();

export const isLargeAndroid = () => isAndroid() && screenSize().height >= 692;

export const isLargeScreen = () => isLargeAndroid() || isIphoneXOrLarger();

export const getIOSStatusBarHeight = () => {
  if (!isIOS()) {
    return 0;
  }
  return isIphoneXOrLarger() ? 48 : 20;
};

/** Whether this build uses the test server. */
export const isTestServer = () => TargetServer === 'T';
