/** A set of functions that are called when a value changes. */
export class Listeners {
  private readonly listeners = new Set<() => void>();

  /** Returns a function that stops listening, as `useSyncExternalStore` expects. */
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
