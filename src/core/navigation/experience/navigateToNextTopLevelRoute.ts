import { createMetrics, DECORATED_METRICS } from '#platform/metrics';
import { createCustomError, createLogger, describeError } from '#platform/utilities';

import type { AppExperience } from './AppExperience';
import { resetAppExperienceStateMachine } from './experienceMachine';
import { navigateTopLevel } from './navigateTopLevel';
import { getRoutingAnswers } from './routingAnswers';

const NavigateToNextTopLevelRouteError = createCustomError('NavigateToNextTopLevelRouteError');

const log = createLogger('TopLevelNavigation');

const appLifecycleMetrics = createMetrics({
  serviceName: 'AppLifecycle',
  metrics: { NavigateToNextTopLevelRoute: DECORATED_METRICS },
});

const loggedOutPageMetrics = createMetrics({
  serviceName: 'NavigateToUserLoggedOutPageMetrics',
  metrics: { NavigateFromAppLaunch: ['Count'] },
});

async function chooseRoute(isLoggedIn: boolean): Promise<AppExperience> {
  const { hasUserCompletedOobe, shouldNavigateToLoggedOutPage } = getRoutingAnswers();
  if (isLoggedIn) return (await hasUserCompletedOobe()) ? 'TopLevelHomeTabBarFeed' : 'TopLevelOobe';
  if (!(await shouldNavigateToLoggedOutPage())) return 'TopLevelLaunchPage';

  loggedOutPageMetrics.recordCounter('NavigateFromAppLaunch', 'Count');
  return 'TopLevelLoggedOut';
}

async function startOnboarding(): Promise<void> {
  try {
    await getRoutingAnswers().startFullOnboarding();
  } catch (error) {
    log.error(`Onboarding could not be started: ${describeError(error)}`);
  }
}

async function enterChosenRoute(isLoggedIn: boolean): Promise<AppExperience> {
  const route = await chooseRoute(isLoggedIn);

  // The reset follows the choice, as otherwise the splash page would show again after a sign-in.
  resetAppExperienceStateMachine();
  if (route === 'TopLevelOobe') {
    void startOnboarding();
  } else {
    log.debug(`Navigating to top level route ${route}`);
    navigateTopLevel(route);
  }
  return route;
}

/** Chooses the experience and enters it, whichever shows now: at start, and after each sign-in. */
export async function navigateToNextTopLevelRoute(isLoggedIn: boolean): Promise<AppExperience> {
  const measure = appLifecycleMetrics.decorateAsync('NavigateToNextTopLevelRoute', false);
  try {
    return await measure(enterChosenRoute)(isLoggedIn);
  } catch (error) {
    log.error(
      `Rivuze fatal error ocurred when navigating to initial route: ${describeError(error)}`,
    );
    throw new NavigateToNextTopLevelRouteError(
      'Fatal error when navigating to initial route',
      error,
    );
  }
}
