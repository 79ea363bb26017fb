import type { Load } from '@/common/loading/useLoad';

type Status = Load['status'];

/** The state of each calendar page's load. A page is loaded once, and again after a failure. */
export class PageLoads {
  private readonly statuses = new Map<number, Status>();
  private readonly listeners = new Set<() => void>();

  constructor(
    private shownPage: number,
    /** How many pages to each side of the shown one are loaded too. */
    private readonly preloadAmount: number,
    /** Resolves to true when the data has arrived. */
    private readonly load: (page: number) => Promise<boolean>,
  ) {}

  readonly listen = (listener: () => void) => {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  };

  statusOf(page: number): Status {
    return this.statuses.get(page) ?? 'loading';
  }

  /** Loads what is missing around a page, and the page itself even if it has failed before. */
  show(page: number) {
    this.shownPage = page;
    if (this.statusOf(page) === 'failed') {
      this.statuses.delete(page);
    }
    for (let distance = 0; distance <= this.preloadAmount; distance += 1) {
      for (const wanted of new Set([page + distance, page - distance])) {
        if (!this.statuses.has(wanted)) {
          this.start(wanted);
        }
      }
    }
  }

  tryAgain() {
    this.show(this.shownPage);
  }

  reload() {
    this.statuses.clear();
    this.show(this.shownPage);
  }

  private async start(page: number) {
    this.change(page, 'loading');
    const hasArrived = await this.load(page).catch(() => false);
    this.change(page, hasArrived ? 'arrived' : 'failed');
  }

  private change(page: number, status: Status) {
    this.statuses.set(page, status);
    for (const listener of this.listeners) {
      listener();
    }
  }
}
