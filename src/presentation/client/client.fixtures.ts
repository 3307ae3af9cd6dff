import { vi } from 'vitest';

import type { PlacementRequest } from '#home/contract';
import { Authentication } from '#platform/authentication';
import { ONE_MINUTE_MS } from '#platform/utilities';
import { Core, Homepage } from '#presentation/schema';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import {
  type ClientPlacementStrategy,
  platformDependencies,
  type PresentationManifest,
  rivuzePresentationClient,
  setZpcDependencies,
  type WidgetRequest,
} from './index';
import { getWidgetFromPlacementPayload } from './widgets/getWidgetFromPlacementPayload';

export const service = simulatedCloud.service('presentation');

export const TOP = { pageId: 'Page', slotName: 'top' };
export const BOTTOM = { pageId: 'Page', slotName: 'bottom' };

export const homepage: PresentationManifest = { name: 'Home', schemaVersionMap: { Homepage: 5 } };

/** A new phone with Maya signed in, on a clock that the test may move. */
export async function resetPhone(): Promise<void> {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  simulatedPhone.reset({ signedIn: true });
  setZpcDependencies(platformDependencies);
  await Authentication.invalidateTokenCache();
}

export const passMinutes = (minutes: number) =>
  vi.advanceTimersByTimeAsync(minutes * ONE_MINUTE_MS);

/** Waits for work that the client itself doesn't wait for. */
export const settle = () => vi.advanceTimersByTimeAsync(100);

export async function startClient(manifest: Partial<PresentationManifest> = {}): Promise<void> {
  await rivuzePresentationClient.initialize([{ ...homepage, ...manifest }]);
  await settle();
}

/** Creates a widget. It may be cached if it has a number of minutes. */
export function widget(widgetId: string, ttlMinutes?: number, maxStaleValidityMinutes?: number) {
  const cachingStrategy = new Core.TtlCachingStrategyV4({ ttlMinutes, maxStaleValidityMinutes });
  return new Homepage.HomepageTestWidgetV1({
    identifiableTrait: new Core.IdentifiableTraitV4({ widgetId }),
    cacheableTrait:
      ttlMinutes === undefined ? undefined : new Core.CacheableTraitV4({ cachingStrategy }),
  });
}

export function strategy(
  placementProvider: string,
  getWidgets: ClientPlacementStrategy['getWidgets'],
  slot = TOP,
): ClientPlacementStrategy {
  return { ...slot, placementProvider, getWidgets };
}

export function requestFor(
  slotNames: string[],
  requestContext: PlacementRequest['requestContext'] = {},
): WidgetRequest {
  return { getPlacementsRequest: { pageSlotMappings: { Page: slotNames }, requestContext } };
}

/**
 * Loads widgets, and returns their ids in the order in which they came. If it fails, the error's
 * name is the last item.
 */
export async function load(request = requestFor(['top'])): Promise<(string | undefined)[]> {
  const seen: (string | undefined)[] = [];
  try {
    for await (const batch of rivuzePresentationClient.getPlacementsGenerator(request)) {
      const widgets = batch.flatMap(
        (placement) => getWidgetFromPlacementPayload(placement).widgets,
      );
      seen.push(...widgets.map((entry) => entry.identifiableMetadata?.widgetId));
    }
  } catch (error) {
    seen.push(error instanceof Error ? error.name : undefined);
  }
  await settle();
  return seen;
}

export const callsOf = (path: 'placements' | 'slotConfigurations') =>
  service.requests().filter(({ url }) => url.endsWith(`/${path}`));

/** Sets an answer that the simulated service would never give. */
export function answerWith(body: unknown): void {
  setZpcDependencies({ ...platformDependencies, fetch: async () => Response.json(body) });
}
