import { useEffect, useEffectEvent, useState } from 'react';

import { createLogger, describeError, onInternetReachable } from '#platform/utilities';

import { resolveScanAssets } from '../../history';
import type { VbcScan, VbcScanAsset } from '../../store';

const log = createLogger('VbcBodyModel');

/** Looks for the scan's files, also anew for those that were missing before. */
export function useScanFiles(scan: VbcScan) {
  const { sessionId } = scan;
  const [unreadable, setUnreadable] = useState<string>();
  const resolve = useEffectEvent(() => {
    resolveScanAssets(scan, true).catch((error: unknown) => {
      log.error(`A scan's files can't be looked for: ${describeError(error)}`);
      setUnreadable(sessionId);
    });
  });

  useEffect(() => resolve(), [sessionId]);
  // The backup may have been out of reach.
  useEffect(() => onInternetReachable(() => resolve()), []);

  return {
    /** Whether some of these may still be found. */
    areAwaited: (assets: readonly VbcScanAsset[]) =>
      unreadable !== sessionId && assets.some(({ state }) => !state),
  };
}
