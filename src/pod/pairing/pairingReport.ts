import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';

export const AnalyticsPairingErrorReasons = {
  PodScanFailed: 'Pod Scan Failed',
  PodPairingFailed: 'Pod Pairing Failed',
  /** The reports know it so. */
  PodAlreadyRegisted: 'Pod Already Registed',
} as const;

export const trackPairingError = (reason: string) => MixpanelInstance.track(`Pairing Error: ${reason}`);
