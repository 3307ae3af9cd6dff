import { CommonActions } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';
import { BackHandler } from 'react-native';

import { getV2RouteName } from './navigationStates';
import { reportRouteChange, trackPageInFront } from './routeReports';
import {
  containerInFront,
  dispatchOn,
  findLegacyTree,
  navigationRef,
  noteUnhandledAction,
  stateOf,
} from './trees';

/** A press that no navigator takes is the phone's: it leaves the application. */
function handleSystemBack(): boolean {
  return findLegacyTree() !== undefined && dispatchOn(containerInFront(), CommonActions.goBack());
}

/** The props of the root's `NavigationContainer`. It also gives both trees the back button. */
export function useNavigationContainerProps() {
  const routeName = useRef<string | null>(null);

  // Before any page's handler: the latest is asked first.
  useLayoutEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', handleSystemBack);
    return () => subscription.remove();
  }, []);

  return {
    ref: navigationRef,
    onUnhandledAction: noteUnhandledAction,

    onReady() {
      routeName.current = getV2RouteName(stateOf(navigationRef));
      trackPageInFront();
    },

    onStateChange() {
      const previous = routeName.current;
      routeName.current = getV2RouteName(stateOf(navigationRef));
      trackPageInFront();
      reportRouteChange(previous, routeName.current);
    },
  };
}
