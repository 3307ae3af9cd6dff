/*
 * Builds the events of one page, each with the page's name and the goal that the caller passes. A
 * visit is sent as an impression, while the taps share one function that fixes their operation and
 * object beforehand.
 */
import { send } from './send';

const PAGE = 'goal_results';

/**
 * Returns a function that still waits for the goal, so nothing is sent while the object below is
 * being built.
 */
const tell = (operation: string, objectName: string) => (goal: string) =>
  send(operation, 'INTERACTION', { pageName: PAGE, objectName, eventAction: 'TAP', goal });

/** What people do on the page that shows the figure of their goal. */
export const dadeAnalyticsEventLoggerClient = {
  logResultsPageVisit: (goal: string) =>
    send('logResultsPageVisit', 'IMPRESSION', { pageName: PAGE, goal }),
  logExitFromResultsPage: tell('logExitFromResultsPage', 'exit'),
  logProceedsFromResultsPage: tell('logProceedsFromResultsPage', 'proceed'),
  logMoreInfoClickOnResultsPage: tell('logMoreInfoClickOnResultsPage', 'about_metric'),
  logResultsPageAboutMetricExitButtonClick: tell(
    'logResultsPageAboutMetricExitButtonClick',
    'about_metric_exit',
  ),
  logResultsPageAboutMetricGotItClick: tell(
    'logResultsPageAboutMetricGotItClick',
    'about_metric_got_it',
  ),
};
