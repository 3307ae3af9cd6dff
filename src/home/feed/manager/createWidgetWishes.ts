import type { PlacementRequest, PresentableDataListener } from '#home/contract';
import { describeError, executeWithTimeout } from '#platform/utilities';
import { mergeAllRequests, stableStringify } from '#presentation/client';

import { homePageLog as log } from '../telemetry/logs';
import { filterOutNonHomepageEntries } from './placementRequests';

/** Joins the domains' wishes for the server's widgets on the home page into one request. */
export function createWidgetWishes(onChange: () => void) {
  const wishes = new Map<PresentableDataListener, PlacementRequest | undefined>();
  let request: PlacementRequest | undefined;
  let gatherings = 0;

  function merge(listeners: readonly PresentableDataListener[]): void {
    const all = listeners.flatMap((listener) => wishes.get(listener) ?? []);
    const merged = filterOutNonHomepageEntries(mergeAllRequests(all));
    // An equal request stays the same object: a new one makes the feed ask the server again.
    if (stableStringify(merged ?? {}) === stableStringify(request ?? {})) return;
    request = merged;
    onChange();
  }

  /**
   * Asks the domains for their wishes. Each counts as soon as it is known, and a domain that fails
   * keeps its last one.
   */
  function gather(listeners: readonly PresentableDataListener[]): void {
    gatherings += 1;
    const gathering = gatherings;

    async function ask(listener: PresentableDataListener) {
      try {
        const wish = await executeWithTimeout(async () => listener.requestForZpxWidgets?.());
        if (gathering !== gatherings) return;
        wishes.set(listener, filterOutNonHomepageEntries(wish));
        merge(listeners);
      } catch (error) {
        log.error(
          `[PresentableDataManager] requestForZpxWidgets of domain: ${listener.name} ` +
            `throws an error: ${describeError(error)}`,
        );
      }
    }

    for (const listener of listeners) void ask(listener);
  }

  return { gather, getRequest: () => request };
}
