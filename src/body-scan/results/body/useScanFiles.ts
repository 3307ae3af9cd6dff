import { useCallback } from 'react';

import { useAsyncLoader } from '#platform/loading';

import { getVbcScans, resolveScanAssets } from '../../history';
import type { VbcScan, VbcScanAsset } from '../../store';

/** Looks for the scan's files, and again for those that were missing before. */
export function useScanFiles({ sessionId }: VbcScan) {
  const resolve = useCallback(async () => {
    const scan = getVbcScans().get(sessionId);
    if (!scan || (await resolveScanAssets(scan, true))) return;
    throw new Error("The scan's backup is out of reach.");
  }, [sessionId]);
  const { status } = useAsyncLoader(resolve);

  return {
    /** Whether some of these files may still be found. */
    areAwaited: (assets: readonly VbcScanAsset[]) =>
      status !== 'error' && assets.some(({ state }) => !state),
  };
}
