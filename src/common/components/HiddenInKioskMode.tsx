import type { ReactNode } from 'react';
import { isUserKiosk } from '@/core/kiosk';

const HiddenInKioskMode = ({ children }: { children?: ReactNode }) => {
  // Otherwise the React compiler would cache the first result forever.
  'use no memo';
  return isUserKiosk(true) ? null : children;
};

export default HiddenInKioskMode;
