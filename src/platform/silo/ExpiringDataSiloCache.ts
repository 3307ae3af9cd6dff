import type { DateTime } from 'luxon';

/** The instant itself is still in time. */
function hasPassed(expirationDate: DateTime | null): boolean {
  return expirationDate !== null && expirationDate.toMillis() < Date.now();
}

/** Data by key. Nothing sweeps it: an entry that has expired goes when it is read. */
export class ExpiringDataSiloCache<Data> {
  private readonly cache = new Map<string, { data: Data; expirationDate: DateTime | null }>();

  getData(key: string): Data | null {
    const entry = this.cache.get(key);
    if (!entry) return null;
    if (!hasPassed(entry.expirationDate)) return entry.data;

    this.delete(key);
    return null;
  }

  /** Data that has expired already changes nothing. */
  putData(key: string, data: Data, expirationDate: DateTime | null): void {
    if (!hasPassed(expirationDate)) this.cache.set(key, { data, expirationDate });
  }

  delete(key: string): void {
    this.cache.delete(key);
  }
}
