import { runLoad } from '@/common/loading/runLoad';
import type { Load } from '@/common/loading/useLoad';
import { isOffline } from '@/core/connectivity/ConnectivityManager';
import { Listeners } from '@/platform/device/Listeners';

type Status = Load['status'];

interface PageState {
  status: Status;
  /** Whether to load the page again: it failed, came from the phone's cache, or is older than the last reload. */
  needsReload: boolean;
}

/**
 * Loads the calendar's pages and keeps their status. A page is loaded again after a failure or when its data is
 * old, and shows the old data until the new answer arrives.
 */
export class PageLoader {
  private readonly pages = new Map<number, PageState>();
  private readonly changes = new Listeners();
  readonly listen = this.changes.listen;

  constructor(
    private shownPage: number,
    /** How many pages on each side of the current page are loaded too. */
    private readonly preloadAmount: number,
    /** Resolves to true when the data has arrived. */
    private readonly load: (page: number) => Promise<boolean>,
  ) {}

  statusOf(page: number): Status {
    return this.pages.get(page)?.status ?? 'loading';
  }

  /** Loads a page and its neighbours, except those that are loaded and up to date. */
  show(page: number, reach = this.preloadAmount) {
    this.shownPage = page;
    for (let distance = 0; distance <= reach; distance += 1) {
      for (const wanted of new Set([page + distance, page - distance])) {
        const state = this.pages.get(wanted);
        if (!state || state.status === 'failed' || (state.needsReload && !isOffline())) {
          this.start(wanted, state?.status === 'arrived');
        }
      }
    }
  }

  tryAgain() {
    this.show(this.shownPage);
  }

  /** Reloads outdated pages: the current page and its neighbours now, the others when the user comes near them. */
  reload(isOld: (page: number) => boolean = () => true) {
    for (const [page, { status }] of [...this.pages].filter(([page]) => isOld(page))) {
      if (status === 'arrived') {
        this.pages.set(page, { status, needsReload: true });
      } else {
        this.pages.delete(page);
      }
    }
    this.show(this.shownPage);
  }

  private async start(page: number, hadData: boolean) {
    const newState: PageState = { status: hadData ? 'arrived' : 'loading', needsReload: false };
    this.change(page, newState);
    const { hasArrived, needsReload } = await runLoad(() => this.load(page));
    // If a reload has begun meanwhile, its answer sets the status instead.
    if (this.pages.get(page) === newState) {
      this.change(page, { status: hasArrived || hadData ? 'arrived' : 'failed', needsReload });
    }
  }

  private change(page: number, state: PageState) {
    this.pages.set(page, state);
    this.changes.notify();
  }
}
