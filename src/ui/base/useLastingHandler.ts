import { useLayoutEffect, useRef, useState } from 'react';

/**
 * Always the same function, which calls the handler of the last draw. For a list, which keeps the
 * first one that it is given, and for what isn't drawn again while its props stay the same.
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
