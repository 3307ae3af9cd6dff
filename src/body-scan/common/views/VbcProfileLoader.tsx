import { type ReactNode, useEffect, useState } from 'react';

import { useIsPageFocused } from '#core/navigation';
import { createLogger, describeError, isKnownToBeOffline } from '#platform/utilities';
import { RivuzeSpinnerLoading } from '#ui/loading';
import {
  type NetworkErrorType,
  RivuzeFullPageErrorMessage,
  RivuzeNavigationScrollingChildPage,
} from '#ui/pages';

import { getRivuzeProfile, type RivuzeProfile } from '../profile';

const log = createLogger('VbcProfileLoader');

interface Loading {
  profile?: RivuzeProfile;
  errorType?: NetworkErrorType;
}

/** Loads again when the page returns to the front: the profile may have been edited meanwhile. */
function useRivuzeProfile() {
  const [loading, setLoading] = useState<Loading>({});
  const [attempt, setAttempt] = useState(0);
  const isInFront = useIsPageFocused();

  useEffect(() => {
    if (!isInFront) return undefined;
    let isAwaited = true;

    async function load(): Promise<Loading | undefined> {
      try {
        return { profile: await getRivuzeProfile() };
      } catch (error) {
        log.error(`The profile wasn't loaded: ${describeError(error)}`);
        return { errorType: (await isKnownToBeOffline()) ? 'ConnectionError' : 'GenericError' };
      }
    }
    void load().then((next) => {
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
  return { ...loading, tryAgain };
}

interface VbcProfileLoaderProps {
  /**
   * For a page whose own header comes with the child: while it waits and after a failure, it has
   * this title and a way back.
   */
  pageTitle?: string;
  children: (profile: RivuzeProfile) => ReactNode;
}

/** Draws what its child gives for the person's profile, once that is there. */
export function VbcProfileLoader({ pageTitle, children }: VbcProfileLoaderProps) {
  const { profile, errorType, tryAgain } = useRivuzeProfile();
  if (profile) return children(profile);

  const content = errorType ? (
    <RivuzeFullPageErrorMessage networkErrorType={errorType} onPressTryAgain={tryAgain} />
  ) : (
    <RivuzeSpinnerLoading loading />
  );
  if (pageTitle === undefined) return content;
  return (
    <RivuzeNavigationScrollingChildPage title={pageTitle} shouldRenderSyncSpinner={false}>
      {content}
    </RivuzeNavigationScrollingChildPage>
  );
}
