import { useEffect } from 'react';

import { rivuzeLifecycleManager, startAppLifecycle } from '#core/lifecycle';
import { resetAppExperienceStateMachine } from '#core/navigation';
import { RivuzeStoreProvider } from '#core/store';
import { FeatureGateContextProvider } from '#platform/configuration';
import { Log } from '#platform/utilities';

import { AppNavigationCore } from './navigators/AppNavigationCore';
import { showFirstRoute } from './start/firstRoute';

export function App() {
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
