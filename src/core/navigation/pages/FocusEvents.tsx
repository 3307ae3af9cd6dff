import { useContext, useEffect, useLayoutEffect, useReducer, type PropsWithChildren } from 'react';

import { WhileLoading } from '#core/manifest';

import type { PageFocus } from './createPageFocus';
import { PageFallbacksContext } from './PageFallbacks';
import { useIsPageFocused } from './pageHooks';

/**
 * Tells a page when it gets and loses the focus. The library's own events don't work here: a page
 * that loads late misses its first focus, and one that is removed never gets its blur.
 */
export function FocusEvents({ focus, children }: PropsWithChildren<{ focus: PageFocus }>) {
  const isFocused = useIsPageFocused();
  const [loads, countLoad] = useReducer((count: number) => count + 1, 0);

  // This effect runs after the page has subscribed.
  useEffect(() => {
    if (isFocused) focus.tellFocus();
  }, [focus, isFocused, loads]);

  // This effect's cleanup runs before the page unsubscribes, and before the next page gets its
  // focus.
  useLayoutEffect(() => {
    focus.setFocused(isFocused);
    return () => {
      focus.setFocused(false);
      focus.tellBlur();
    };
  }, [focus, isFocused]);

  return (
    <WhileLoading fallback={<Loading focus={focus} onEnd={countLoad} />}>{children}</WhileLoading>
  );
}

function Loading({ focus, onEnd }: { focus: PageFocus; onEnd: () => void }) {
  const { LoadingView } = useContext(PageFallbacksContext);

  useEffect(() => {
    focus.setLoading(true);
    return () => {
      focus.setLoading(false);
      onEnd();
    };
  }, [focus, onEnd]);

  return LoadingView ? <LoadingView /> : null;
}
