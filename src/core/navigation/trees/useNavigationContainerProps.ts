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

/** Handles the phone's back button. If no navigator does, the phone leaves the application. */
function handleSystemBack(): boolean {
  return findLegacyTree() !== undefined && dispatchOn(containerInFront(), CommonActions.goBack());
}

/**
 * The props of the root's `NavigationContainer`. This also handles the back button for both trees.
 */
export function useNavigationContainerProps() {
  const routeName = useRef<string | null>(null);

  // This runs before any page adds its own handler, as the latest one is called first.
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
