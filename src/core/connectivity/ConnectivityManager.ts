import { SYSTEM_STATUS } from '@/core/api/endpoints';
import { send } from '@/core/api/transport';
import { withForbiddenToast } from '@/core/api/withForbiddenToast';
import { OfflineModeEnabled } from '@/core/config/AppConfig';
import { AppEventBus } from '@/core/events/AppEventBus';
import { listenToReachability } from '@/platform/device/reachability';

export const NO_INTERNET_BROADCAST = 'NO_INTERNET_BROADCAST';
export const INTERNET_AVAILABLE_BROADCAST = 'INTERNET_AVAILABLE_BROADCAST';

/** Short losses of the network aren't reported. */
const DOUBT_MS = 4000;
const POLL_MS = 3000;

/** Tracks whether the server can be reached. When the phone reports no network, the server is asked too. */
export class ConnectivityManager {
  private static instance: ConnectivityManager | undefined;

  private isInternetAvailable = true;
  private checkForInternetInterval: ReturnType<typeof setInterval> | undefined;
  private unsubscribeFromListener: (() => void) | undefined;

  static getInstance() {
    if (!ConnectivityManager.instance) {
      const manager = new ConnectivityManager();
      ConnectivityManager.instance = manager;
      manager.unsubscribeFromListener = listenToReachability(manager.handleConnectivityChange);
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
    this.isInternetAvailable = true;
    AppEventBus.emit(INTERNET_AVAILABLE_BROADCAST);
  }

  removeConnectivityEventsIfNeeded() {
    this.unsubscribeFromListener?.();
    this.unsubscribeFromListener = undefined;
    clearInterval(this.checkForInternetInterval);
  }

  checkServerForConnection() {
    return withForbiddenToast(send({ method: 'GET', path: SYSTEM_STATUS, session: null })).then(
      () => true,
      () => false,
    );
  }

  /** Stops the polling one turn after the app is online again. */
  async checkForInternet() {
    if (!this.isInternetAvailable) {
      return this.checkServerForConnection();
    }
    clearInterval(this.checkForInternetInterval);
    return true;
  }

  pollForConnection() {
    clearInterval(this.checkForInternetInterval);
    this.checkForInternetInterval = setInterval(async () => {
      if (await this.checkForInternet()) {
        this.setHasInternet();
      }
    }, POLL_MS);
  }

  private readonly handleConnectivityChange = (isConnected: boolean) => {
    if (!isConnected) {
      setTimeout(() => this.judgeLoss(), DOUBT_MS);
    } else if (!this.isInternetAvailable) {
      this.setHasInternet();
    }
  };

  private async judgeLoss() {
    if (await this.checkServerForConnection()) {
      this.setHasInternet();
    } else {
      this.setNoInternet();
    }
  }
}
