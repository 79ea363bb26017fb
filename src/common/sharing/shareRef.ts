import { ensureOnline } from '@/common/alerts/ensureOnline';
import Analytics, { AnalyticsEvent } from '@/core/analytics/Analytics';
import { AnalyticsEventNames } from '@/core/analytics/AnalyticsEventNames';
import { isUserKiosk } from '@/core/kiosk';
import { logError } from '@/core/log';
import { blockDoubleTap } from '@/platform/controls/strayTaps';
import { type CapturableView, captureImage } from '@/platform/files/captureImage';
import { sharePicture } from '@/platform/files/share';

const report = (title: string, event: AnalyticsEvent) => Analytics.trackEvent(title, undefined, event);

/** True while a picture is taken. This can last over a second, during which a second tap must do nothing. */
let isCapturing = false;

const captureView = (view: CapturableView, isWhole: boolean) => {
  isCapturing = true;
  return captureImage(view, isWhole).finally(() => {
    isCapturing = false;
  });
};

/** Calls `capture` as soon as the view is ready for the picture. */
export type CaptureWhenReady = (capture: () => Promise<string>) => Promise<string>;

/**
 * Shares a picture of a view. `component` is its name in analytics. With `isWhole`, the picture includes what is
 * scrolled out of view.
 */
export const shareRef = async (
  view: CapturableView | null,
  message: string,
  title: string,
  isWhole = false,
  component = 'Not Set',
  captureWhenReady: CaptureWhenReady = (capture) => capture(),
) => {
  if (!ensureOnline() || isUserKiosk() || isCapturing) return;
  blockDoubleTap();
  report('Share Opened', new AnalyticsEvent(AnalyticsEventNames.shareOpened, { component }));
  if (!view) return;
  try {
    const url = await captureWhenReady(() => captureView(view, isWhole));
    if (await sharePicture({ message, url, title })) {
      report(
        'Share Component',
        new AnalyticsEvent(AnalyticsEventNames.shareSuccess, { ComponentShared: component }),
      );
    }
  } catch (error) {
    await logError(error);
  }
};
