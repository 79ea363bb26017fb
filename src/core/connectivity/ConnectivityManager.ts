import { SYSTEM_STATUS } from '@/core/api/endpoints';
import { listenToAnswers, sendRead } from '@/core/api/transport';
import { withForbiddenToast } from '@/core/api/withForbiddenToast';
import { OfflineModeEnabled } from '@/core/config/AppConfig';
import { AppEventBus } from '@/core/events/AppEventBus';
import { sleep } from '@/core/time/waiting';
import { listenToReachability } from '@/platform/device/reachability';

export const NO_INTERNET_BROADCAST = 'NO_INTERNET_BROADCAST';
export const INTERNET_AVAILABLE_BROADCAST = 'INTERNET_AVAILABLE_BROADCAST';

/** The status check waits this long after the phone has lost its network, since short losses are over by then. */
const LOSS_CHECK_DELAY_MS = 4000;
const POLL_MS = 3000;
/** A user who has already waited for an answer in vain waits at most this long for the status check. */
const MAX_USER_WAIT_MS = 5000;
/** Longer than `MAX_USER_WAIT_MS`, since a slow answer over a weak network still ends the offline mode. */
const STATUS_TIMEOUT_MS = 15_000;

/**
 * Tracks whether the server can be reached, which is what "internet" means in the names below. Any answer from the
 * server proves it. When the phone reports no network, or a request got no answer, the app asks the server for its
 * status.
 */
export class ConnectivityManager {
  private static instance: ConnectivityManager | undefined;

  private isInternetAvailable = true;
  private checkForInternetInterval: ReturnType<typeof setInterval> | undefined;
  private lossCheckTimer: ReturnType<typeof setTimeout> | undefined;
  private runningCheck: Promise<boolean> | undefined;
  /** Ends the status check with success. Any answer from the server calls it, not only the check's own. */
  private resolveCheck = () => {};
  private unsubscribeFromListener: (() => void) | undefined;

  static getInstance() {
    if (!ConnectivityManager.instance) {
      const manager = new ConnectivityManager();
      ConnectivityManager.instance = manager;
      manager.unsubscribeFromListener = listenToReachability(manager.handleConnectivityChange);
      listenToAnswers(() => {
        manager.resolveCheck();
        manager.handleConnectivityChange(true);
      });
    }
    return ConnectivityManager.instance;
  }

  getIsInternetAvailable() {
    return this.isInternetAvailable;
  }

  isOfflineModeOn() {
    return OfflineModeEnabled && !this.isInternetAvailable;
  }

  setNoInternet() {
    this.isInternetAvailable = false;
    AppEventBus.emit(NO_INTERNET_BROADCAST);
    this.pollForConnection();
  }

  setHasInternet() {
    clearInterval(this.checkForInternetInterval);
    this.isInternetAvailable = true;
    AppEventBus.emit(INTERNET_AVAILABLE_BROADCAST);
  }

  removeConnectivityEventsIfNeeded() {
    this.unsubscribeFromListener?.();
    this.unsubscribeFromListener = undefined;
    clearInterval(this.checkForInternetInterval);
    clearTimeout(this.lossCheckTimer);
    this.lossCheckTimer = undefined;
  }

  /**
   * Resolves to whether the server answers. Only one check runs at a time, since they would pile up on a weak
   * network.
   */
  checkServerForConnection() {
    this.runningCheck ??= new Promise<boolean>((resolve) => {
      this.resolveCheck = () => resolve(true);
      const options = { timeoutMs: STATUS_TIMEOUT_MS };
      withForbiddenToast(sendRead({ method: 'GET', path: SYSTEM_STATUS, options, session: null })).catch(() =>
        resolve(false),
      );
    }).finally(() => {
      this.runningCheck = undefined;
    });
    return this.runningCheck;
  }

  /** Asks the server, and begins the offline mode when it is silent. */
  async checkServerOrGoOffline() {
    const isReachable = await Promise.race([this.checkServerForConnection(), sleep(MAX_USER_WAIT_MS)]);
    if (!isReachable && this.isInternetAvailable) {
      this.setNoInternet();
    }
    return isReachable === true;
  }

  /** Only sends the requests: the first answer ends the offline mode through `listenToAnswers`. */
  pollForConnection() {
    clearInterval(this.checkForInternetInterval);
    this.checkForInternetInterval = setInterval(() => this.checkServerForConnection(), POLL_MS);
  }

  /** Gets the phone's reports about its network, and true whenever the server has answered. */
  private readonly handleConnectivityChange = (isConnected: boolean) => {
    if (!isConnected) {
      // The network alone decides nothing: the offline mode begins only if the server is silent too.
      this.lossCheckTimer ??= setTimeout(() => this.checkLostConnection(), LOSS_CHECK_DELAY_MS);
    } else if (!this.isInternetAvailable) {
      this.setHasInternet();
    }
  };

  /** Even a short loss of the network is announced once it is over, so that screens repeat requests that failed. */
  private async checkLostConnection() {
    this.lossCheckTimer = undefined;
    const wasOnline = this.isInternetAvailable;
    if ((await this.checkServerOrGoOffline()) && wasOnline) {
      this.setHasInternet();
    }
  }
}

export const isOffline = () => ConnectivityManager.getInstance().isOfflineModeOn();
