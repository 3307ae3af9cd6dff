import { Authentication } from '#platform/authentication';
import { navigationMetricsRecorder } from '#platform/metrics';
import { describeError, withoutQuery } from '#platform/utilities';

import { TOP_LEVEL_NAVIGATOR } from '../experience/AppExperience';
import { waitUntilPastSplash } from '../experience/experienceMachine';
import { getRoutingAnswers } from '../experience/routingAnswers';
import { topLevelRouteInFront } from '../service/homeTabs';
import { runWhenSettled } from '../trees/heldCalls';
import { leadsToOnboarding } from './customLinks';
import { handleDeepLinkingURI, type LinkSource } from './handleDeepLinkingURI';
import { handleDeepLinkingUrl } from './handleDeepLinkingUrl';
import {
  linkLog,
  MethodName,
  MetricName,
  recordNavigationMetric,
  recordSuccess,
} from './linkMetrics';

/**
 * Whether the person may open the link. Onboarding is only for people who haven't finished it, and
 * everything else for those who have.
 */
async function mayOpen(url: string): Promise<boolean> {
  try {
    const [isLoggedIn, hasCompletedOobe] = await Promise.all([
      Authentication.isLoggedIn(),
      getRoutingAnswers().hasUserCompletedOobe(),
    ]);
    if (!isLoggedIn || hasCompletedOobe === leadsToOnboarding(url)) return false;
  } catch (error) {
    linkLog.error(`Can't tell whether links may be opened: ${describeError(error)}`);
    return false;
  }

  await new Promise<void>((resolve) => runWhenSettled(resolve, resolve));
  // Links only open in the main experience, and not during a sign-out, for example.
  return topLevelRouteInFront()?.name === TOP_LEVEL_NAVIGATOR;
}

function succeeds(url: string, open: () => void): boolean {
  try {
    open();
    return true;
  } catch (error) {
    linkLog.warn(`${withoutQuery(url)} was not opened: ${describeError(error)}`);
    return false;
  }
}

/**
 * Opens a link of either form, if it's allowed. During the start, links wait for the first route.
 * Before sign-in and onboarding they are dropped. It never rejects.
 */
export async function handleOpenURL(
  { url }: { url: string },
  source: LinkSource = 'outside',
): Promise<void> {
  await waitUntilPastSplash();

  const isBlocked = !(await mayOpen(url));
  const { handleOpenURL: method, checkForDeepLink } = MethodName;
  recordNavigationMetric(method, MetricName.Count, Number(isBlocked), 'navigationBlockedByOobe');
  if (isBlocked) {
    linkLog.info(`${withoutQuery(url)} was dropped outside the main experience`);
    return;
  }

  if (/^https?:/i.test(url)) {
    const isOpened = succeeds(url, () => handleDeepLinkingUrl(url));
    recordSuccess(checkForDeepLink, isOpened);
  } else {
    const isOpened = succeeds(url, () => handleDeepLinkingURI(url, TOP_LEVEL_NAVIGATOR, source));
    navigationMetricsRecorder.recordCounter(
      'RivuzeNavigation.handleDeepLinkingURI',
      'SuccessRate',
      Number(isOpened),
    );
  }
}
