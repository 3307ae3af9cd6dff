/** The workout's named timers, which all end with it. */
export interface Timeouts {
  /** Both return the function that cancels the timer. */
  setTimeout(name: string, callback: () => void, milliseconds: number): () => void;
  setInterval(name: string, callback: () => void, milliseconds: number): () => void;
  clearAll(): void;
  dispose(): void;
}
