import Analytics, { AnalyticsEvent, type AnalyticsProperties } from '@/core/analytics/Analytics';
import { AnalyticsEventNames } from '@/core/analytics/AnalyticsEventNames';
import { screens } from '@/core/analytics/screens';

const track = (label: string, name?: AnalyticsEvent['name'], params?: AnalyticsProperties) =>
  Analytics.trackEvent(screens.TrackerScreen, label, name && new AnalyticsEvent(name, params));

export const trackStartPairing = () => track('Start Pairing Button Pressed');

export const trackPodPaired = (pairingAttempts: number) =>
  track(`Pod Paired after ${pairingAttempts} attempts`, AnalyticsEventNames.trackerPodPaired, {
    pairingAttempts,
  });

export const trackPairedPodFirstConnect = (podConnectAttempts: number) =>
  track(
    `Paired Pod first connect, ${podConnectAttempts} attempts`,
    AnalyticsEventNames.trackerPodFirstConnect,
    { podConnectAttempts },
  );

export const trackCancelPairing = () =>
  track('Cancel Pairing Pressed', AnalyticsEventNames.trackerCancelPairingPress);

export const trackSyncRetries = (syncRetries: number) =>
  track('Retry Sync Sessions Button Pressed', AnalyticsEventNames.trackerRetrySyncSessionsPress, {
    syncRetries,
  });

export const trackSyncButtonPress = () =>
  track('Sync Sessions Button Pressed', AnalyticsEventNames.trackerSyncSessionsPress);

export const trackSyncComplete = (syncRetries: number) =>
  track('Sync Sessions Complete', AnalyticsEventNames.trackerSyncSessionsComplete, { syncRetries });

export const trackNoNewSessions = (announcesNoNewSessions: boolean) =>
  track(`Refresh pod state called - NoNewSessions: ${announcesNoNewSessions}`);

export const trackFirmwareUpdatePress = () =>
  track('Update Firmware Pressed', AnalyticsEventNames.trackerUpdateFirmwarePress);

export const trackNotNowFirmwarePress = () =>
  track('Not now firmware pressed', AnalyticsEventNames.trackerFirmwareNotNowPress);

export const trackGoToSessionSetupPress = () => track('Go to session setup button pressed');

export const trackDontHaveKinetagPress = () => track("I Don't Have a Smart Tracker Pressed");
