import { TimeoutError } from '@/platform/device/TimeoutError';
import { withDeadline } from '@/platform/device/withDeadline';
import { extendDeadlineOnProgress, MAX_STALL_MS } from './uploadLimits';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Simulates an upload of 100 bytes that reports one of these totals every 30 seconds, until it is aborted. */
const secondsUntilGivenUp = async (...reports: number[]) => {
  const began = Date.now();
  const upload = withDeadline(MAX_STALL_MS, undefined, (signal, extendDeadline) => {
    const onProgress = extendDeadlineOnProgress(extendDeadline);
    for (const [index, bytesSent] of reports.entries()) {
      setTimeout(() => onProgress(bytesSent, 100), (index + 1) * 30_000);
    }
    return new Promise<never>((_resolve, reject) => signal.addEventListener('abort', () => reject(signal)));
  });
  const end = upload.catch((error: unknown) => [error instanceof TimeoutError, (Date.now() - began) / 1000]);
  await jest.advanceTimersByTimeAsync(1_000_000);
  return end;
};

test.each([
  { upload: 'that never starts', reports: [], seconds: 60 },
  { upload: 'that stops half-way', reports: [20, 40, 40, 40], seconds: 120 },
  { upload: 'that is slow and then stops', reports: [10, 20, 30, 40, 50, 60, 70, 80, 90], seconds: 330 },
  { upload: 'that is complete but gets no answer', reports: [50, 100], seconds: 360 },
])('an upload $upload is given up after $seconds s', async ({ reports, seconds }) => {
  expect(await secondsUntilGivenUp(...reports)).toEqual([true, seconds]);
});
