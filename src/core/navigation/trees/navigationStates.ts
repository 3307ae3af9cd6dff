import type { NavigationState, PartialState } from '@react-navigation/native';

type AnyState = NavigationState | PartialState<NavigationState> | undefined;

/** The state of a navigator, if it has been built. Otherwise it's only a plan for one. */
export function whenBuilt(state: AnyState): NavigationState | undefined {
  return state?.stale === false ? state : undefined;
}

/** The navigators around the page in front, the outermost first. */
export function navigatorsInFront(state: AnyState): NavigationState[] {
  const built = whenBuilt(state);
  return built ? [built, ...navigatorsInFront(built.routes[built.index]?.state)] : [];
}

/** The name of the page in front. */
export function getV2RouteName(state: AnyState): string | null {
  const route = state?.routes[state.index ?? state.routes.length - 1];
  return route ? (getV2RouteName(route.state) ?? route.name) : null;
}
