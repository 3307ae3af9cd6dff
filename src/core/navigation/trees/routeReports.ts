/*
 * Turns navigation in both trees into analytics and metrics. The containers' handlers call in here
 * when ready or changed: the state in front goes to the tracking hook, and a changed route name
 * becomes one event and three counters.
 */
import type { NavigationState } from '@react-navigation/native';

import { createEventLogger, initialize } from '#platform/analytics';
import { createMetrics, DEVICE_PIVOTS } from '#platform/metrics';

import { getV2RouteName } from './navigationStates';
import { containerInFront, findLegacyTree, stateOf } from './trees';

const METHOD = 'topLevelNavigationStateChange';

const navigationEventLogger = createEventLogger();
const appStateChangeMetricsRecorder = createMetrics({
  serviceName: 'PageNavigation',
  pivots: DEVICE_PIVOTS,
});

let trackingNavigationHook: ReturnType<typeof initialize> | undefined;

/** Reports the visible page to analytics, whichever tree shows it. */
export function trackPageInFront(): void {
  trackingNavigationHook ??= initialize('LaunchPage');
  // Without a legacy tree nothing is tracked, as `containerInFront` throws if the root isn't
  // covered either.
  if (findLegacyTree()) trackingNavigationHook(undefined, stateOf(containerInFront()));
}

export function reportRouteChange(from: string | null, to: string | null): void {
  const previousRoute = from ?? 'null';
  const currentRoute = to ?? 'null';
  // Names alone are compared, so new parameters, or a second page of the same name, report
  // nothing. From no route to `Feed` counts as `NavigateBetween.null.Feed`.
  if (previousRoute === currentRoute) return;

  void navigationEventLogger('PAGE_NAVIGATION', { currentRoute, previousRoute }, {});
  const { recordCounter } = appStateChangeMetricsRecorder;
  recordCounter(METHOD, `NavigateFrom.${previousRoute}`);
  recordCounter(METHOD, `NavigateTo.${currentRoute}`);
  recordCounter(METHOD, `NavigateBetween.${previousRoute}.${currentRoute}`);
}

export function onV2NavigationStateChange(
  previousState: NavigationState | undefined,
  currentState: NavigationState | undefined,
): void {
  trackPageInFront();
  reportRouteChange(getV2RouteName(previousState), getV2RouteName(currentState));
}
