import type { DateTime } from 'luxon';

/** Whether data has expired. At exactly the expiration date, it's still valid. */
function hasPassed(expirationDate: DateTime | null): boolean {
  return expirationDate !== null && expirationDate.toMillis() < Date.now();
}

/**
 * A cache with expiration dates. There is no regular cleanup: an expired entry is deleted when it
 * is read.
 */
export class ExpiringDataSiloCache<Data> {
  private readonly cache = new Map<string, { data: Data; expirationDate: DateTime | null }>();

  getData(key: string): Data | null {
    const entry = this.cache.get(key);
    if (!entry) return null;
    if (!hasPassed(entry.expirationDate)) return entry.data;

    this.delete(key);
    return null;
  }

  /** Stores data. If it has already expired, this changes nothing. */
  putData(key: string, data: Data, expirationDate: DateTime | null): void {
    if (!hasPassed(expirationDate)) this.cache.set(key, { data, expirationDate });
  }

  delete(key: string): void {
    this.cache.delete(key);
  }
}
