import { NativeAuthentication } from '#native';
import { cache, executeWithTimeout, THIRTY_MINUTES_MS } from '#platform/utilities';

let isPhoneHeard = false;

/** For whoever hears the phone when a session has ended: the ids are kept from now on. */
export function keepSignedInIds(): void {
  isPhoneHeard = true;
}

/**
 * Whatever is stored or sent asks whose it is: hundreds of times in a start's first minutes. That it's
 * nobody isn't kept.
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

// `invalidateTokens` drops them, as tokens are somebody's too.
export const directedId = createIdCache(async () => NativeAuthentication.getDirectedId());
export const currentPersonId = createIdCache(async () => NativeAuthentication.getCurrentPersonId());
