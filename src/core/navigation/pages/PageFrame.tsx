import { useIsFocused, useStateForPath } from '@react-navigation/native';
import {
  useContext,
  useEffect,
  useId,
  useLayoutEffect,
  useReducer,
  useState,
  type PropsWithChildren,
} from 'react';

import { PageFocusContext } from '#platform/analytics';

import { holdCalls, releaseCalls } from '../trees/heldCalls';
import { createPageFocus } from './createPageFocus';
import { createPageHandle, type PageNavigation, type RouteIdentity } from './createPageHandle';
import { FocusEvents } from './FocusEvents';
import { PageErrorBoundary } from './PageErrorBoundary';
import { PageFallbacksContext } from './PageFallbacks';
import { PageHandleContext, PageParamsContext, useIsPageFocused } from './pageHooks';

type PageFrameProps = PropsWithChildren<{
  navigation: PageNavigation;
  route: RouteIdentity & { params?: object };
  onMount?: () => void;
}>;

/** Wraps every page with its handle, parameters and focus, and an error boundary. */
export function PageFrame({ navigation, route, onMount, children }: PageFrameProps) {
  const { ErrorView } = useContext(PageFallbacksContext);
  // The library's focus doesn't include the pages around the legacy tree, so this checks them too.
  const isInFocusedPage = useIsPageFocused();
  const isFocused = useIsFocused() && isInFocusedPage;
  const path = useStateForPath();

  const [focus] = useState(() => createPageFocus(isFocused));
  const [handle] = useState(() =>
    createPageHandle({ navigation, route, routesAround: innermostFirst(path), focus }),
  );

  useHoldWhileMounting();
  useEffect(() => onMount?.(), [onMount]);

  return (
    <PageHandleContext value={handle}>
      <PageParamsContext value={route.params}>
        <PageFocusContext value={isFocused}>
          <PageErrorBoundary pageName={route.name} ErrorView={ErrorView}>
            <FocusEvents focus={focus}>{children}</FocusEvents>
          </PageErrorBoundary>
        </PageFocusContext>
      </PageParamsContext>
    </PageHandleContext>
  );
}

function innermostFirst(path: ReturnType<typeof useStateForPath>): RouteIdentity[] {
  const route = path?.routes[0];
  return route ? [...innermostFirst(route.state), route] : [];
}

/**
 * Delays what a page requests while it mounts until the next drawing. A page's effects run before
 * those of a navigator that mounts with it, which can't handle an action yet.
 */
function useHoldWhileMounting(): void {
  const reason = useId();
  const [hasMounted, noteMount] = useReducer(() => true, false);

  useLayoutEffect(() => holdCalls(reason), [reason]);
  useEffect(() => {
    if (hasMounted) releaseCalls(reason);
    else noteMount();
  }, [reason, hasMounted]);
  useEffect(() => () => releaseCalls(reason), [reason]);
}
