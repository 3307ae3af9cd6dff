/*
 * Turns the outcome of a strategy or a metadata provider into a log message and counters.
 * Successes are logged for debugging, and timeouts and failures as errors. The counters follow the
 * log message in each case.
 */
import type { MetricRecorder } from '#platform/metrics';
import { describeError } from '#platform/utilities';
import { CustomMetadataNames } from '#presentation/schema';

import { messageOf } from '../errors';
import { log } from '../log';
import { schemalessZpcMetricsRecorder, zpcMetricRecorder } from '../metrics';
import type { ClientPlacementStrategy } from './ClientPlacementStrategy';
import type { Outcome } from './runWithinLimit';

/**
 * Both counters are recorded each time, so that zeros count too: a success gives 1 and 0, a
 * timeout 0 and 1, and an error 0 and 0.
 */
function count(recorder: MetricRecorder, method: string, { kind }: Outcome<unknown>) {
  recorder.recordCounter(method, 'Success', Number(kind === 'success'));
  recorder.recordCounter(method, 'Timeout', Number(kind === 'timedOut'));
}

export function reportPlacementOutcome(
  { pageId, slotName, placementProvider }: ClientPlacementStrategy,
  outcome: Outcome<unknown>,
): void {
  const who = `${placementProvider} in slot ${pageId}.${slotName}`;
  switch (outcome.kind) {
    case 'success':
      log.debug(`Emitting a successful placement for ${who}`);
      break;
    case 'timedOut':
      log.error(`${who} exceeded timeout ${outcome.timeoutMillis}ms`);
      break;
    case 'error':
      log.error(`${who} errored: ${describeError(outcome.error)}`);
  }
  // This name depends on the slot and the strategy, so it goes to the recorder without a fixed
  // list.
  const method = `ClientsidePlacements.${pageId}.${slotName}.${placementProvider}`;
  count(schemalessZpcMetricsRecorder, method, outcome);
}

export function reportProviderOutcome(id: CustomMetadataNames, outcome: Outcome<unknown>): void {
  const name = CustomMetadataNames[id];
  switch (outcome.kind) {
    case 'success':
      log.debug(`Emitting successful fetch from metadata provider for id: ${name}`);
      break;
    case 'timedOut':
      log.error(`Metadata provider ${name} exceeded timeout of ${outcome.timeoutMillis}`);
      break;
    case 'error':
      log.error(`Metadata provider ${name} threw exception: ${messageOf(outcome.error)}`);
  }
  // A provider is counted under its own name, and again under the listed name that all providers
  // share.
  count(schemalessZpcMetricsRecorder, `MetadataProviderOutcome.${name}`, outcome);
  count(zpcMetricRecorder, 'MetadataProviderOutcome', outcome);
}
