import type { ReactNode } from 'react';
import { isUserKiosk } from '@/core/kiosk';

const HiddenInKioskMode = ({ children }: { children?: ReactNode }) => {
  // Memoised, the answer of the first drawing would hold for ever.
  'use no memo';
  return isUserKiosk(true) ? null : children;
};

export default HiddenInKioskMode;
