import { type ReactNode, useEffect, useRef } from 'react';

import { useIsPageFocused } from '#core/navigation';
import { useAsyncLoader } from '#platform/loading';
import { RivuzeSpinnerLoading } from '#ui/loading';
import { RivuzeFullPageErrorMessage, RivuzeNavigationScrollingChildPage } from '#ui/pages';

/** Calls back when the person returns, as they may have edited the profile on another page. */
function useReturn(onReturn: () => void) {
  const isInFront = useIsPageFocused();
  const wasAway = useRef(false);

  useEffect(() => {
    if (isInFront && wasAway.current) onReturn();
    wasAway.current = !isInFront;
  }, [isInFront, onReturn]);
}

export interface VbcLoaderProps<Content> {
  /** This must be the same function each time, as for `useAsyncLoader`. */
  load: () => Promise<Content>;
  /** Shown until something is loaded. */
  fallback?: Content;
  /**
   * The title for a page whose header comes with its child. While it waits and after a failure, it
   * has this title and a way back.
   */
  pageTitle?: string;
  children: (content: Content) => ReactNode;
}

/** Loads something, and then draws what its child gives for it. */
export function VbcLoader<Content extends object>({
  load,
  fallback,
  pageTitle,
  children,
}: VbcLoaderProps<Content>) {
  const { status, value, reload, reloadWithoutSpinner } = useAsyncLoader(load);
  useReturn(reloadWithoutSpinner);
  const content = value ?? fallback;
  if (content) return children(content);

  const message =
    status === 'error' ? (
      <RivuzeFullPageErrorMessage onPressTryAgain={reload} />
    ) : (
      <RivuzeSpinnerLoading loading />
    );
  if (pageTitle === undefined) return message;
  return (
    <RivuzeNavigationScrollingChildPage title={pageTitle} shouldRenderSyncSpinner={false}>
      {message}
    </RivuzeNavigationScrollingChildPage>
  );
}
