import { useEffect } from 'react';

import { rivuzeLifecycleManager, startAppLifecycle, useHasBeenSeen } from '#core/lifecycle';
import {
  resetAppExperienceStateMachine,
  useIncomingLinks,
  useLoggedOutUserListener,
} from '#core/navigation';
import { RivuzeStoreProvider } from '#core/store';
import { FeatureGateContextProvider } from '#platform/configuration';
import { Log } from '#platform/utilities';

import { AppNavigationCore } from './navigators/AppNavigationCore';
import { showFirstRoute } from './start/firstRoute';

function Screens() {
  useEffect(() => {
    Log.debug('App', 'Root App mounting');
    startAppLifecycle();
    void showFirstRoute();

    // Android may mount a new root in the same process.
    return () => {
      Log.debug('App', 'Root App unmounting');
      rivuzeLifecycleManager.resetStateMachine();
      resetAppExperienceStateMachine();
    };
  }, []);

  return (
    <RivuzeStoreProvider>
      <FeatureGateContextProvider>
        <AppNavigationCore />
      </FeatureGateContextProvider>
    </RivuzeStoreProvider>
  );
}

/** Nothing is drawn before somebody looks, but a link may be what brings the application forward. */
export function App() {
  useLoggedOutUserListener();
  useIncomingLinks();
  return useHasBeenSeen() && <Screens />;
}
