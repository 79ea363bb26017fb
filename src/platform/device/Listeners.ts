/** Functions to call at each change of something. */
export class Listeners {
  private readonly listeners = new Set<() => void>();

  /** Returns how to stop listening, as `useSyncExternalStore` wants it. */
  readonly listen = (listener: () => void) => {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  };

  notify() {
    for (const listener of this.listeners) {
      listener();
    }
  }
}
