import type { DateTime } from 'luxon';

import type { ListenerName, PresentableDataRequest } from '#home/contract';
import type { TreatmentData } from '#platform/configuration';
import { toError } from '#platform/utilities';

import { remoteConfigManager } from '../remote-config/RemoteConfigManager';
import { homePageLog as log } from '../telemetry/logs';
import { homePageMetrics } from '../telemetry/recorders';

export const INITIALIZE_ORIGIN = 'initialize';
export const DEVICE_SYNC_ORIGIN = 'device-sync';
export const RELOAD_ORIGIN = 'feed-reload';

export interface DataPeriod {
  start: DateTime;
  end: DateTime;
}

/** What all requests of a manager share until its next refresh. */
export interface RequestBasis {
  listenerName: ListenerName;
  period: DataPeriod;
  treatments: TreatmentData | undefined;
}

const { recordCounter } = homePageMetrics;

/** Gives the treatments. There are none if there is no callback or it fails. */
export function resolveTreatments(callback?: () => TreatmentData): TreatmentData | undefined {
  log.info('Refresh FGS treatments');
  try {
    const treatments = callback?.();
    if (!callback) log.error('Callback refreshResolvedDataCallback is not defined');
    recordCounter('FGSTreatmentsDataResolved', 'SuccessRate', callback ? 1 : 0);
    return treatments;
  } catch (error) {
    log.error(`Failed to invoke refreshResolvedDataCallback, ${toError(error).message}`);
    recordCounter('FGSTreatmentsDataResolved', 'Error.OnInvoke');
    return undefined;
  }
}

function countTreatments(treatments: TreatmentData | undefined): void {
  const method = 'FGSTreatmentsPassedToRequestInput';
  if (treatments) {
    recordCounter(method, 'SuccessRate', Number(Object.keys(treatments).length > 0));
  } else {
    log.error('Could not get number of resolved FGS treatments, they were never resolved');
    recordCounter(method, 'Error.UnknownLength');
  }
}

export function buildRequest(
  { listenerName, period, treatments }: RequestBasis,
  origin: string,
  requestId: number,
): PresentableDataRequest {
  const config = remoteConfigManager.getRemoteConfig();
  const isHub = listenerName === 'domainHubUpdateListener';
  countTreatments(treatments);

  return {
    origin,
    requestId,
    cacheTimeoutMs: isHub ? 0 : config.cacheTimeoutMs,
    aboveTheFoldTimeoutMs: isHub ? 0 : config.aboveTheFoldTimeoutMs,
    belowTheFoldTimeoutMs: config.belowTheFoldTimeoutMs,
    requestStartDateTime: period.start,
    requestEndDateTime: period.end,
    resolvedTreatmentData: treatments,
  };
}
