import { NativeAuthentication } from '#native';
import { cache, executeWithTimeout, THIRTY_MINUTES_MS } from '#platform/utilities';

let isPhoneHeard = false;

/** Starts caching the ids. Only call it if the end of a session is reported by the phone. */
export function keepSignedInIds(): void {
  isPhoneHeard = true;
}

/**
 * Creates a cache for an id. Every storage operation and request needs the owner's id, which is
 * hundreds of times in a start's first minutes. A missing id isn't cached.
 */
function createIdCache<Id>(ask: () => Promise<Id>) {
  const [getKept, drop] = cache(() => executeWithTimeout(ask), THIRTY_MINUTES_MS);

  async function get(): Promise<Id> {
    if (!isPhoneHeard) return ask();
    const id = await getKept();
    if (!id) drop();
    return id;
  }
  return { get, drop };
}

// The cached ids. `invalidateTokens` clears them, because tokens belong to a person too.
export const directedId = createIdCache(async () => NativeAuthentication.getDirectedId());
export const currentPersonId = createIdCache(async () => NativeAuthentication.getCurrentPersonId());
