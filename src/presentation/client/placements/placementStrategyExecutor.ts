import { ONE_MINUTE_MS, ONE_SECOND_MS } from '#platform/utilities';
import type { ZPXVersionedObject } from '#presentation/schema';

import type { Placement, WidgetPlacement } from '../Placement';
import type { ClientPlacementStrategy, StrategyOptions } from './ClientPlacementStrategy';
import { reportPlacementOutcome } from './reportOutcomes';
import { runWithinLimit } from './runWithinLimit';

/** The time limit for inline strategies. It's short, as all other widgets wait for them. */
const INLINE_TIME_LIMIT_MS = 5 * ONE_SECOND_MS;
/**
 * The time limit for registered strategies. Only the end waits for them, so it's long enough for
 * slow services.
 */
const REGISTERED_TIME_LIMIT_MS = ONE_MINUTE_MS;

/**
 * Whether a record is local. Such a record may contain values without a JSON form, so it's never
 * serialized or cached.
 */
const isLocal = (record: ZPXVersionedObject) => record.namespace === 'Local';

/** Yields the strategy's placement, or nothing when it has failed or taken too long. */
async function* executePlacementStrategy(
  strategy: ClientPlacementStrategy,
  options: StrategyOptions,
  timeLimitMs: number,
  place: (record: ZPXVersionedObject) => WidgetPlacement[],
): AsyncGenerator<Placement[], void> {
  const outcome = await runWithinLimit(
    async () => (await strategy.getWidgets(options)).flatMap(place),
    timeLimitMs,
  );
  reportPlacementOutcome(strategy, outcome);
  if (outcome.kind !== 'success') return;

  const { pageId, slotName } = strategy;
  yield [{ pageId, slotName, widgetPlacements: outcome.value }];
}

/**
 * Runs a strategy that comes with a request. It only places "Local" records, without serializing
 * them.
 */
export function executeInlineStrategy(strategy: ClientPlacementStrategy, options: StrategyOptions) {
  const { placementProvider } = strategy;
  return executePlacementStrategy(strategy, options, INLINE_TIME_LIMIT_MS, (widget) =>
    isLocal(widget) ? [{ placementProvider, widget }] : [],
  );
}

/**
 * Runs a strategy from a manifest. It places all other records, in the form of the service's
 * widgets.
 */
export function executeRegisteredStrategy(
  strategy: ClientPlacementStrategy,
  options: StrategyOptions,
) {
  const { placementProvider } = strategy;
  return executePlacementStrategy(strategy, options, REGISTERED_TIME_LIMIT_MS, (record) => {
    if (isLocal(record)) return [];
    const payload = JSON.stringify(record);
    const widget = { widgetName: record.name, widgetVersion: record.version, payload };
    return [{ placementProvider, widget }];
  });
}
