/** The parts of a navigator's state that tell which page is in front. */
interface NavigationState {
  index?: number;
  routes: readonly { name: string; state?: NavigationState }[];
}

type NavigationTrackingHook = (
  previous: NavigationState | undefined,
  current: NavigationState | undefined,
) => void;

let currentRoute: string | undefined;

function routeInFront(state: NavigationState | undefined): string | undefined {
  const route = state?.routes[state.index ?? state.routes.length - 1];
  return route && (routeInFront(route.state) ?? route.name);
}

/** Starts tracking the routes. The returned function has to be called for each change of state. */
export function initialize(firstRoute: string): NavigationTrackingHook {
  currentRoute = firstRoute;
  return (_previous, current) => {
    currentRoute = routeInFront(current) ?? currentRoute;
  };
}

/**
 * The present route. `currentRoute` is the name of the visible page, once navigation has started.
 */
export function getRouteInfo(): { currentRoute: string | undefined } {
  return { currentRoute };
}
