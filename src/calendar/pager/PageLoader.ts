import { runLoad } from '@/common/loading/runLoad';
import type { Load } from '@/common/loading/useLoad';
import { isOffline } from '@/core/connectivity/ConnectivityManager';
import { Listeners } from '@/platform/device/Listeners';

type Status = Load['status'];

interface PageState {
  status: Status;
  /** True if the page failed to load, came from the phone's cache, or was loaded before the last `reload`. */
  needsReload: boolean;
}

/**
 * Loads the calendar's pages and keeps their status. A page is loaded again after a failure or when its data
 * is old, and shows the old data until the new answer arrives.
 */
export class PageLoader {
  private readonly pages = new Map<number, PageState>();
  private readonly changes = new Listeners();
  readonly listen = this.changes.listen;

  constructor(
    private currentPage: number,
    /** How many pages on each side of the current page are loaded too. */
    private readonly preloadAmount: number,
    /** Resolves to true when the data has arrived. */
    private readonly load: (page: number) => Promise<boolean>,
  ) {}

  statusOf(page: number): Status {
    return this.pages.get(page)?.status ?? 'loading';
  }

  /**
   * Makes a page the current one, and loads it and its neighbours unless their data is up to date. Without a
   * network, old data counts as up to date.
   */
  loadAround(page: number, preloadAmount = this.preloadAmount) {
    this.currentPage = page;
    for (let distance = 0; distance <= preloadAmount; distance += 1) {
      for (const nearPage of new Set([page + distance, page - distance])) {
        const state = this.pages.get(nearPage);
        if (!state || state.status === 'failed' || (state.needsReload && !isOffline())) {
          this.loadPage(nearPage, state?.status === 'arrived');
        }
      }
    }
  }

  tryAgain() {
    this.loadAround(this.currentPage);
  }

  /** Reloads outdated pages: those near the current page now, the others when the user comes near them. */
  reload(isOutdated: (page: number) => boolean = () => true) {
    for (const [page, { status }] of [...this.pages].filter(([page]) => isOutdated(page))) {
      if (status === 'arrived') {
        this.pages.set(page, { status, needsReload: true });
      } else {
        this.pages.delete(page);
      }
    }
    this.loadAround(this.currentPage);
  }

  private async loadPage(page: number, hadData: boolean) {
    const newState: PageState = { status: hadData ? 'arrived' : 'loading', needsReload: false };
    this.setState(page, newState);
    const { hasArrived, needsReload } = await runLoad(() => this.load(page));
    // If a reload of this page has begun since, its answer sets the status instead.
    if (this.pages.get(page) === newState) {
      this.setState(page, { status: hasArrived || hadData ? 'arrived' : 'failed', needsReload });
    }
  }

  private setState(page: number, state: PageState) {
    this.pages.set(page, state);
    this.changes.notify();
  }
}
