import { sleep } from '@/core/time/waiting';

interface Batch<Item> {
  items: Item[];
  flushed: Promise<void>;
}

/** Collects items that arrive close together, so that the store changes and the screen redraws only once. */
export class RenderBatchQueue<Item> {
  /** One batch for each session, so that the data of two users is never handed over together. */
  private readonly batches = new WeakMap<AbortSignal, Batch<Item>>();

  constructor(private readonly delayMs = 250) {}

  /** Resolves when the batch has been handed over, a delay after its first item. */
  push(session: AbortSignal, item: Item, executeQueue: (items: Item[]) => void) {
    const waiting = this.batches.get(session);
    if (waiting) {
      waiting.items.push(item);
      return waiting.flushed;
    }
    const items = [item];
    const flushed = sleep(this.delayMs).then(() => {
      this.batches.delete(session);
      executeQueue(items);
    });
    this.batches.set(session, { items, flushed });
    return flushed;
  }
}
