import { useEffect } from 'react';

import { useAsyncLoader } from '#platform/loading';

import { awaitedResultsChanged, listAwaitedResults, type VbcScans } from '../../history';

/** Whether a scan's result is still to come. Undefined until the phone has told. */
export function useIsResultAwaited(scans: VbcScans): boolean | undefined {
  const { status, value, reloadWithoutSpinner } = useAsyncLoader(listAwaitedResults);

  useEffect(() => {
    const subscription = awaitedResultsChanged.subscribe(reloadWithoutSpinner);
    return () => subscription.unsubscribe();
  }, [reloadWithoutSpinner]);

  if (status === 'loading') return undefined;
  return !!value?.some((sessionId) => !scans.has(sessionId));
}
