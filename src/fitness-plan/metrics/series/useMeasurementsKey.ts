import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import { useVbcScans } from '#body-scan';
import { useStoreSelector } from '#core/store';

/** Another text whenever a weekly figure may be another one: after a measurement, and each day. */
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
