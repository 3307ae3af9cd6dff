import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useIsAttended } from '#core/navigation';
import { onAppStateChange } from '#native';
import {
  askAgainLater,
  isAppActive,
  ONE_MINUTE_MS,
  onInternetReachable,
} from '#platform/utilities';

/** Why data is missing. It is "awaited" until the answer has arrived. */
export type Missing = 'awaited' | 'failed' | undefined;

/**
 * Tells when to request missing data again: as soon as the network or the person is back, or else
 * at the pace of `askAgainLater`, because the network may not have been the reason. A request that
 * is due while the page isn't visible is made when the person returns.
 */
export function useAskAgain(missing: Missing, ask: (isNetworkBack: boolean) => void): void {
  const isSeen = useIsAttended();
  const due = useRef<'network' | 'visit' | 'time'>(undefined);
  /** The number of repeats so far, and the time of the last one. */
  const [asked, setAsked] = useState({ times: 0, at: 0 });

  const askIfSeen = useEffectEvent(() => {
    const cause = due.current;
    if (!isSeen || !cause) return;
    due.current = undefined;
    setAsked({ times: cause === 'time' ? asked.times + 1 : 0, at: Date.now() });
    ask(cause === 'network');
  });

  const isMissing = missing !== undefined;
  // This also counts during a request, because the network may be back before its failure is
  // reported.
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
    const fallDue = (cause: 'visit' | 'time') => {
      due.current ??= cause;
      askIfSeen();
    };
    // After a longer time it's a new failure, because there was an answer in between.
    const isSameTrouble = Date.now() - asked.at < ONE_MINUTE_MS;
    const stopWaiting = askAgainLater(isSameTrouble ? asked.times + 1 : 1, () => fallDue('time'));
    const stopListening = onAppStateChange(() => isAppActive() && fallDue('visit'));
    return () => {
      stopWaiting();
      stopListening();
    };
  }, [hasFailed, asked]);

  useEffect(() => {
    if (isSeen) askIfSeen();
  }, [isSeen]);
}
