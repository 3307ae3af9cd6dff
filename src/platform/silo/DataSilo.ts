import type { DateTime } from 'luxon';

/** The silo is the cache. It loads only what it lacks or distrusts, so no other cache may answer. */
export type DataSiloFetchPolicy = 'FromService';

export interface DataSourceError {
  type: 'Error';
  error: Error;
}

/** Data without an `expirationDate` stays until it is invalidated or the cache is cleared. */
export type LoadResult<Data> =
  | { type: 'Success'; data: Data; expirationDate: DateTime | null }
  | DataSourceError;

export interface DataSiloSource<Request, Data> {
  /** Two requests with the same key are the same. */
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
 * The current person's data of one kind, by key. No operation needs its receiver.
 *
 * `shouldLoad`, true unless given, loads what is missing or stale. False only watches.
 */
export interface DataSilo<Request, Data> {
  /** A hook: the request's state, for a screen. */
  use(request: Request, shouldLoad?: boolean): DataSiloState<Data>;
  /** It never loads. Stale data stays here until a load has succeeded, also while one runs. */
  getCachedData(request: Request): Data | null;
  /**
   * The listener hears every change of state. Before this returns it hears the present one, if
   * there is any: "Success" with cached data that needs no load, else "Loading" if one runs.
   */
  addDataListener(request: Request, listener: DataListener<Data>, shouldLoad?: boolean): void;
  removeDataListener(request: Request, listener: DataListener<Data>): void;
  /** Loads what is missing or stale, for those who will ask for it in a moment. */
  preload(request: Request): void;
  /** Asks the service, even while another load runs, and answers what came of it. Never rejects. */
  refresh(request: Request): Promise<SettledState<Data>>;
  /** Marks the data stale. If a listener wants it loaded, that starts now and isn't waited for. */
  invalidate(request: Request): Promise<void>;
  /** Forgets all, as a change of person does: listeners hear "Loading", and what they want loads. */
  clearCache(): void;
  addEventListener(listener: (event: DataSiloEvent) => void): void;
}
