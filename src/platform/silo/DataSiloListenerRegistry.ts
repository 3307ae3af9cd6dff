import type { DataListener, DataSiloState } from './DataSilo';

/** The listeners of each key, without repeats, in the order in which they were added. */
export class DataSiloListenerRegistry<Data> {
  private readonly listenersMap = new Map<string, Set<DataListener<Data>>>();

  /** The keys that have a listener. */
  activeKeys(): string[] {
    return Array.from(this.listenersMap.keys());
  }

  hasActiveListeners(key: string): boolean {
    return this.listenersMap.has(key);
  }

  addListener(key: string, listener: DataListener<Data>): void {
    this.listenersMap.set(key, (this.listenersMap.get(key) ?? new Set()).add(listener));
  }

  removeListener(key: string, listener: DataListener<Data>): void {
    const listeners = this.listenersMap.get(key);
    listeners?.delete(listener);
    if (listeners?.size === 0) this.listenersMap.delete(key);
  }

  /** Calls all listeners before it returns. If any has thrown, it rejects with the first error. */
  async dispatchDataContainer(key: string, state: DataSiloState<Data>): Promise<void> {
    const failures: unknown[] = [];
    // This loops over a copy, because a listener may add another, which shouldn't be called yet.
    for (const listener of Array.from(this.listenersMap.get(key) ?? [])) {
      try {
        if (this.listenersMap.get(key)?.has(listener)) listener(key, state);
      } catch (failure) {
        failures.push(failure);
      }
    }
    if (failures.length > 0) throw failures[0];
  }
}
