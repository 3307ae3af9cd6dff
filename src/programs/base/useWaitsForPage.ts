import { createContext, use, useEffectEvent, useLayoutEffect, useRef } from 'react';

/** Whether a page can't load, and shows one error for all its parts. */
export const WaitsForPage = createContext(false);

/**
 * Whether the page shows the failure, so that its part doesn't need to. When the page has loaded, a
 * part that has failed is tried again.
 */
export function useWaitsForPage(hasFailed: boolean, tryAgain: () => void): boolean {
  const isWaiting = use(WaitsForPage);
  const wasWaiting = useRef(isWaiting);

  const goOn = useEffectEvent(() => {
    if (hasFailed) tryAgain();
  });
  useLayoutEffect(() => {
    if (wasWaiting.current && !isWaiting) goOn();
    wasWaiting.current = isWaiting;
  }, [isWaiting]);

  return isWaiting;
}
