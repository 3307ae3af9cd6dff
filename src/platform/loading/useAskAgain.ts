import { useEffect, useEffectEvent, useRef } from 'react';

import { useIsAttended } from '#core/navigation';
import { isKnownToBeOffline, ONE_MINUTE_MS, onInternetReachable } from '#platform/utilities';

/** What has been asked for is "awaited" until the answer is there. */
export type Missing = 'awaited' | 'failed' | undefined;

/**
 * Says when what a page lacks is asked for again: as soon as the network is back, and each minute
 * after a failure, as it may not have been the network. What falls due while the person doesn't see
 * the page is asked for when they're back.
 */
export function useAskAgain(missing: Missing, ask: (isNetworkBack: boolean) => void): void {
  const isSeen = useIsAttended();
  const due = useRef<'network' | 'time'>(undefined);

  const askIfSeen = useEffectEvent(() => {
    if (!isSeen || !due.current) return;
    const isNetworkBack = due.current === 'network';
    due.current = undefined;
    ask(isNetworkBack);
  });

  const isMissing = missing !== undefined;
  // Also while it's awaited: the network may be back before the failure is told.
  useEffect(() => {
    due.current = undefined;
    if (!isMissing) return undefined;
    return onInternetReachable(() => {
      due.current = 'network';
      askIfSeen();
    });
  }, [isMissing]);

  const hasFailed = missing === 'failed';
  useEffect(() => {
    if (!hasFailed) return undefined;
    const timer = setInterval(() => {
      void isKnownToBeOffline().then((isOffline) => {
        if (isOffline) return;
        due.current ??= 'time';
        askIfSeen();
      });
    }, ONE_MINUTE_MS);
    return () => clearInterval(timer);
  }, [hasFailed]);

  useEffect(() => {
    if (isSeen) askIfSeen();
  }, [isSeen]);
}
