import { ONE_MINUTE_MS, ONE_SECOND_MS } from '#platform/utilities';
import type { ZPXVersionedObject } from '#presentation/schema';

import type { Placement, WidgetPlacement } from '../Placement';
import type { ClientPlacementStrategy, StrategyOptions } from './ClientPlacementStrategy';
import { reportPlacementOutcome } from './reportOutcomes';
import { runWithinLimit } from './runWithinLimit';

/** All other widgets wait for these. */
const INLINE_TIME_LIMIT_MS = 5 * ONE_SECOND_MS;
/** Nothing waits for these but the end: so only what hangs is given up, and no slow service. */
const REGISTERED_TIME_LIMIT_MS = ONE_MINUTE_MS;

/** Such a record may hold what has no JSON form, so it is never serialised or cached. */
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

/** A request's own strategy places only "Local" records, as they are. */
export function executeInlineStrategy(strategy: ClientPlacementStrategy, options: StrategyOptions) {
  const { placementProvider } = strategy;
  return executePlacementStrategy(strategy, options, INLINE_TIME_LIMIT_MS, (widget) =>
    isLocal(widget) ? [{ placementProvider, widget }] : [],
  );
}

/** A manifest's strategy places all others, in the form that the service's widgets have. */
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
