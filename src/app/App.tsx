import { useEffect } from 'react';
import { StatusBar } from 'react-native';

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

    // Android may mount a new root in the same process, so everything is reset here.
    return () => {
      Log.debug('App', 'Root App unmounting');
      rivuzeLifecycleManager.resetStateMachine();
      resetAppExperienceStateMachine();
    };
  }, []);

  return (
    <RivuzeStoreProvider>
      {/* Otherwise, Android writes the time in white. A dark page brings a status bar of its own. */}
      <StatusBar barStyle="dark-content" />
      <FeatureGateContextProvider>
        <AppNavigationCore />
      </FeatureGateContextProvider>
    </RivuzeStoreProvider>
  );
}

/**
 * The root component. It draws nothing before somebody looks, but it already handles links, as one
 * may bring the application to the front.
 */
export function App() {
  useLoggedOutUserListener();
  useIncomingLinks();
  return useHasBeenSeen() && <Screens />;
}
