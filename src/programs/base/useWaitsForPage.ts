import { createContext, use, useEffectEvent, useLayoutEffect, useRef } from 'react';

/** True as long as a page couldn't load: it tells so for all its parts. */
export const WaitsForPage = createContext(false);

/**
 * Whether the page tells of a failure, so that its part tells of none. Once the page is there, a
 * part that has failed is tried again with it.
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
