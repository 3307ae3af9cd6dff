/** `data` is null while there is nothing. After a success, null means that the session is gone. */
export type BivoDataState<Data> =
  | { type: 'Loading' | 'Success'; data: Data | null }
  | { type: 'Error'; data: Data | null; error: Error };

export type BivoListener<Data> = (state: BivoDataState<Data>) => void;

export interface BivoSource<Key, Data> {
  /**
   * Tells the listener the present state first, then every change, until the returned function is
   * called. The hub keeps nothing: with changes alone, cached figures would never arrive.
   */
  addListener: (key: Key, listener: BivoListener<Data>) => () => void;
}
