type Listener = () => void;

class AbortSignal {
  aborted = false;
  reason: Error | undefined;
  readonly listeners = new Set<Listener>();

  addEventListener = (_eventName: 'abort', listener: Listener) => void this.listeners.add(listener);
  removeEventListener = (_eventName: 'abort', listener: Listener) =>
    void this.listeners.delete(listener);
  throwIfAborted = () => {
    if (this.reason) throw this.reason;
  };
}

export class AbortController {
  readonly signal = new AbortSignal();

  abort(): void {
    const { signal } = this;
    if (signal.aborted) return;
    signal.aborted = true;
    signal.reason = Object.assign(new Error('This operation was aborted'), { name: 'AbortError' });
    for (const listener of signal.listeners) listener();
  }
}
