import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import { useVbcScans } from '#body-scan';
import { useStoreSelector } from '#core/store';

/**
 * A key that changes whenever a weekly figure may have changed: after a measurement, and each day.
 */
export function useMeasurementsKey(): string {
  const today = useMidnightRolloverLocalDateRefresh();
  const scans = useVbcScans();
  const results = useStoreSelector(
    ({ braskDomain }) => braskDomain?.sessionDataResultsState.sessionDataResults,
  );
  const newestScan = scans.maxBy(({ scanStartTime }) => scanStartTime.toMillis());
  return [
    today.toISODate(),
    scans.size,
    newestScan?.sessionId,
    results?.length,
    results?.[0]?.id,
  ].join(' ');
}
