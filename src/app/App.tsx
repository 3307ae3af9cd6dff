import { useEffect, useState } from 'react';
import { Appearance, StatusBar } from 'react-native';
import { BehaviorSubject } from 'rxjs';

import { rivuzeLifecycleManager, startAppLifecycle, useHasBeenSeen } from '#core/lifecycle';
import {
  resetAppExperienceStateMachine,
  useIncomingLinks,
  useLoggedOutUserListener,
} from '#core/navigation';
import { RivuzeStoreProvider } from '#core/store';
import { FeatureGateContextProvider } from '#platform/configuration';
import { Log, useBehaviorSubject } from '#platform/utilities';

import { AppNavigationCore } from './navigators/AppNavigationCore';
import { showFirstRoute } from './start/firstRoute';

interface Roots {
  newest?: object;
  /** The one whose screens are mounted. */
  drawn?: object;
}

const roots = new BehaviorSubject<Roots>({});
const note = (change: Roots) => roots.next({ ...roots.value, ...change });

/**
 * Whether a root may draw. Android may mount another one in the same process, even before it has
 * removed the last. Then the newest draws, as soon as the other's screens are gone.
 */
function useMayDraw(root: object): boolean {
  const [{ newest = root, drawn = root }] = useBehaviorSubject(roots);
  useEffect(() => {
    note({ newest: root });
    return () => {
      if (roots.value.newest === root) note({ newest: undefined });
    };
  }, [root]);
  return newest === root && drawn === root;
}

function Screens({ root }: { root: object }) {
  useEffect(() => {
    Log.debug('App', 'Root App mounting');
    // The pages are light. On a dark phone, the system's own views would write on them in white.
    Appearance.setColorScheme('light');
    note({ drawn: root });
    startAppLifecycle();
    void showFirstRoute();

    return () => {
      Log.debug('App', 'Root App unmounting');
      rivuzeLifecycleManager.resetStateMachine();
      resetAppExperienceStateMachine();
      note({ drawn: undefined });
    };
  }, [root]);

  return (
    <RivuzeStoreProvider>
      {/* Otherwise, Android writes the time in white. */}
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
  const [root] = useState(() => ({}));
  const mayDraw = useMayDraw(root);
  return useHasBeenSeen() && mayDraw && <Screens root={root} />;
}
