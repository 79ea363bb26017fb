import type { ReactNode } from 'react';
import { isUserKiosk } from '@/core/kiosk';

const HiddenInKioskMode = ({ children }: { children?: ReactNode }) => {
  // The compiler would memoise the first result for ever.
  'use no memo';
  return isUserKiosk(true) ? null : children;
};

export default HiddenInKioskMode;
