import { useLayoutEffect, useRef, useState } from 'react';

/**
 * A function that always stays the same, and calls the latest handler. Use it for lists, which keep
 * their first handler, and for components that aren't redrawn while their props stay the same.
 */
export function useLastingHandler<Args extends unknown[]>(
  handler: (...args: Args) => void,
): (...args: Args) => void {
  const latest = useRef(handler);
  useLayoutEffect(() => {
    latest.current = handler;
  });

  const [lasting] = useState(
    () =>
      (...args: Args) =>
        latest.current(...args),
  );
  return lasting;
}
