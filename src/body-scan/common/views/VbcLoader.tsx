import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';

import { useIsPageFocused } from '#core/navigation';
import {
  createLogger,
  describeError,
  isKnownToBeOffline,
  onInternetReachable,
} from '#platform/utilities';
import { RivuzeSpinnerLoading } from '#ui/loading';
import {
  type NetworkErrorType,
  RivuzeFullPageErrorMessage,
  RivuzeNavigationScrollingChildPage,
} from '#ui/pages';

const log = createLogger('VbcLoader');

interface Loading<Content> {
  content?: Content;
  errorType?: NetworkErrorType;
}

/** Loads again when the page returns to the front: the profile may have been edited meanwhile. */
function useLoading<Content>(load: () => Promise<Content>) {
  const [loading, setLoading] = useState<Loading<Content>>({});
  const [attempt, setAttempt] = useState(0);
  const isInFront = useIsPageFocused();
  const onLoad = useEffectEvent(load);

  useEffect(() => {
    if (!isInFront) return undefined;
    let isAwaited = true;

    async function attemptToLoad(): Promise<Loading<Content>> {
      try {
        return { content: await onLoad() };
      } catch (error) {
        log.error(`The page's content wasn't loaded: ${describeError(error)}`);
        return { errorType: (await isKnownToBeOffline()) ? 'ConnectionError' : 'GenericError' };
      }
    }
    void attemptToLoad().then((next) => {
      // What was loaded before stays when a later load fails.
      if (isAwaited) setLoading((last) => ({ ...last, ...next }));
    });
    return () => {
      isAwaited = false;
    };
  }, [isInFront, attempt]);

  function tryAgain() {
    setLoading({});
    setAttempt(attempt + 1);
  }
  const loadWhatFailed = useEffectEvent(() => {
    if (loading.errorType && !loading.content) tryAgain();
  });
  useEffect(() => onInternetReachable(() => loadWhatFailed()), []);

  return { ...loading, tryAgain };
}

export interface VbcLoaderProps<Content> {
  load: () => Promise<Content>;
  /**
   * For a page whose own header comes with the child: while it waits and after a failure, it has
   * this title and a way back.
   */
  pageTitle?: string;
  children: (content: Content) => ReactNode;
}

/** Draws what its child gives for what was loaded, once that is there. */
export function VbcLoader<Content extends object>({
  load,
  pageTitle,
  children,
}: VbcLoaderProps<Content>) {
  const { content, errorType, tryAgain } = useLoading(load);
  if (content) return children(content);

  const message = errorType ? (
    <RivuzeFullPageErrorMessage networkErrorType={errorType} onPressTryAgain={tryAgain} />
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
