export interface FtueRecord {
  shouldShowFtue: boolean;
}

type Listener = (record: FtueRecord) => void;

let instance: FtueStorageListenerHandler | undefined;

/** Tells the cards on screen when the introduction has been seen, or is due again. */
export class FtueStorageListenerHandler {
  /** The record that listeners were last told in this run. */
  state: FtueRecord | null = null;
  private readonly listeners = new Set<Listener>();

  static getInstance(): FtueStorageListenerHandler {
    return (instance ??= new FtueStorageListenerHandler());
  }

  registerListener(listener: Listener): void {
    this.listeners.add(listener);
  }

  deregisterListener(listener: Listener): void {
    this.listeners.delete(listener);
  }

  setAndDispatchAllListeners(record: FtueRecord): void {
    this.state = record;
    for (const listener of this.listeners) listener(record);
  }
}
