import type { DateTime } from 'luxon';

/**
 * How a silo loads data. It is a cache itself, and only loads missing or outdated data, so no other
 * cache may answer.
 */
export type DataSiloFetchPolicy = 'FromService';

export interface DataSourceError {
  type: 'Error';
  error: Error;
}

/**
 * The result of a load. Data without an `expirationDate` stays until it is invalidated or the cache
 * is cleared.
 */
export type LoadResult<Data> =
  | { type: 'Success'; data: Data; expirationDate: DateTime | null }
  | DataSourceError;

export interface DataSiloSource<Request, Data> {
  /** Creates the key of a request. Requests with the same key count as the same. */
  buildKey(request: Request): string;
  loadData(
    request: Request,
    options: { fetchPolicy: DataSiloFetchPolicy },
  ): Promise<LoadResult<Data>>;
}

export type SettledState<Data> =
  | { type: 'Success'; data: Data }
  | { type: 'Error'; data: null; error: Error };

export type DataSiloState<Data> = { type: 'Loading'; data: null } | SettledState<Data>;

export type DataListener<Data> = (key: string, state: DataSiloState<Data>) => void;

export type DataSiloEvent =
  | { type: 'Refresh' | 'Preload' | 'LoadInFlight' }
  | { type: 'LoadSuccess' | 'LoadError' | 'DispatchListeners'; durationMilliseconds: number };

/**
 * A cache for the current person's data of one kind, by key. Its functions can be used without
 * their object.
 *
 * `shouldLoad` loads missing or outdated data. It's true by default. False only watches.
 */
export interface DataSilo<Request, Data> {
  /** A hook with the state of a request. */
  use(request: Request, shouldLoad?: boolean): DataSiloState<Data>;
  /** Gets cached data without loading any. Outdated data stays here until a load has succeeded. */
  getCachedData(request: Request): Data | null;
  /**
   * Adds a listener for every change of state. It is immediately called with the present state, if
   * there is one: "Success" with cached data that needs no load, or else "Loading" during a load.
   */
  addDataListener(request: Request, listener: DataListener<Data>, shouldLoad?: boolean): void;
  removeDataListener(request: Request, listener: DataListener<Data>): void;
  /** Loads missing or outdated data that will soon be needed. */
  preload(request: Request): void;
  /** Loads the data again, even during another load, and answers the result. Never rejects. */
  refresh(request: Request): Promise<SettledState<Data>>;
  /**
   * Marks the data as outdated. If a listener needs it, a load starts immediately, but this doesn't
   * wait for it.
   */
  invalidate(request: Request): Promise<void>;
  /**
   * Clears the cache, as a change of person does. Listeners get "Loading", and the data that they
   * need is loaded again.
   */
  clearCache(): void;
  addEventListener(listener: (event: DataSiloEvent) => void): void;
}
