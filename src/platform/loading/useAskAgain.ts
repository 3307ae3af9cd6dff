import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useIsAttended } from '#core/navigation';
import { onAppStateChange } from '#native';
import {
  askAgainLater,
  isAppActive,
  ONE_MINUTE_MS,
  onInternetReachable,
} from '#platform/utilities';

/** What has been asked for is "awaited" until the answer is there. */
export type Missing = 'awaited' | 'failed' | undefined;

/**
 * Says when what a page lacks is asked for again: as soon as the network or the person is back, and
 * else at the pace of `askAgainLater`, as it may not have been the network. What falls due while the
 * person doesn't see the page is asked for when they do.
 */
export function useAskAgain(missing: Missing, ask: (isNetworkBack: boolean) => void): void {
  const isSeen = useIsAttended();
  const due = useRef<'network' | 'visit' | 'time'>(undefined);
  /** How often in a row it was time, and when it last was. */
  const [asked, setAsked] = useState({ times: 0, at: 0 });

  const askIfSeen = useEffectEvent(() => {
    const cause = due.current;
    if (!isSeen || !cause) return;
    due.current = undefined;
    setAsked({ times: cause === 'time' ? asked.times + 1 : 0, at: Date.now() });
    ask(cause === 'network');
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
    const fallDue = (cause: 'visit' | 'time') => {
      due.current ??= cause;
      askIfSeen();
    };
    // Later, it's another failure: there was an answer in between.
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
