/*
 * Checks two pages that pass the user on without a touch, by comparing the names of the open
 * pages, from the bottom up, with the expected ones.
 */
import { screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { startPlanStore } from '../plan.fixtures';
import { openPlanPage } from './byTouch.fixtures';

/**
 * The destinations are replaced by empty screens, so the tests cover the navigation and not what
 * those pages do.
 */
const NEXT = ['TwirlCaptureNavigationWrapper', 'BraskSetupPage', 'FitnessHubPage'];
const nextPages = Object.fromEntries(NEXT.map((name) => [name, { screen: () => null }]));

beforeEach(() => startPlanStore());

// For the two known actions the hub lies beneath the page that opens, and the arrival page is
// gone. An unknown action leaves the arrival page open.
test.each([
  ['BODY_SCAN', ['FitnessHubPage', 'TwirlCaptureNavigationWrapper']],
  ['MOVEMENT_ASSESSMENT', ['FitnessHubPage', 'BraskSetupPage']],
  ['SOMETHING_NEW', ['PFPNotificationArrivalPage']],
])('a reminder of %s leads to %j', async (notificationAction, pages) => {
  const params = { notificationAction };
  const { pageNames } = await openPlanPage('PFPNotificationArrivalPage', params, nextPages);
  await waitFor(() => expect(pageNames()).toEqual(['HubPageRoute', ...pages]));
});

test('a page that only says what loads makes way for the next', async () => {
  const params = { text: 'Loading your plan', navPageName: 'FitnessHubPage' };
  const { pageNames } = await openPlanPage('PfpLoadingPage', params, nextPages);
  screen.getByText('Loading your plan');
  await waitFor(() => expect(pageNames()).toEqual(['HubPageRoute', 'FitnessHubPage']));
});
