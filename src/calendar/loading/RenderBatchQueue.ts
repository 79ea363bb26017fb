import { sleep } from '@/core/time/waiting';

interface Batch<Item> {
  items: Item[];
  flushed: Promise<void>;
}

/** Collects items that arrive close together, so that the store changes and the screen redraws only once. */
export class RenderBatchQueue<Item> {
  /** One batch for each sign-in (its `AbortSignal`), so that the data of two users is never mixed. */
  private readonly batches = new WeakMap<AbortSignal, Batch<Item>>();

  constructor(private readonly delayMs = 250) {}

  /** Resolves when `executeQueue` has received the batch, `delayMs` after the batch's first item. */
  push(signal: AbortSignal, item: Item, executeQueue: (items: Item[]) => void) {
    const batch = this.batches.get(signal);
    if (batch) {
      batch.items.push(item);
      return batch.flushed;
    }
    const items = [item];
    const flushed = sleep(this.delayMs).then(() => {
      this.batches.delete(signal);
      executeQueue(items);
    });
    this.batches.set(signal, { items, flushed });
    return flushed;
  }
}
