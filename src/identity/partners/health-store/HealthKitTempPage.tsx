/*
 * Passes the person on to HealthKitPage once a health store is found, and shows a one-line status
 * until then. Without a store the page stays and says so.
 */
import { useEffect } from 'react';

import { navigate } from '#core/navigation';
import { RivuzeListItem } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { getString } from '../strings';
import { useHasHealthStore } from './useHasHealthStore';

function describe(hasHealthStore: boolean | undefined): string {
  if (hasHealthStore === undefined) return 'Loading...';
  return hasHealthStore ? 'Navigating to HealthKitPage...' : getString('health_store_unavailable');
}

export default function HealthKitTempPage() {
  const hasHealthStore = useHasHealthStore();
  useEffect(() => {
    // Undefined and false both do nothing. As the effect depends on the value alone, other renders
    // don't navigate again.
    if (hasHealthStore) navigate('HealthKitPage');
  }, [hasHealthStore]);

  return (
    <RivuzeNavigationScrollingChildPage title={getString('health_store_title')}>
      <RivuzeListItem name={describe(hasHealthStore)} />
    </RivuzeNavigationScrollingChildPage>
  );
}
