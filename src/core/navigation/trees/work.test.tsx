/*
 * Checks that a page holding work survives links and navigation from pages above it, yet closes by
 * its own navigation or a change of experience. The tests drive a small application on a simulated
 * phone and compare the open pages that `whereAmI` lists. The last test follows `useIsAttended`
 * through covering pages and application states.
 */
import { act, waitFor } from '@testing-library/react';
import { beforeEach, describe, expect, test } from 'vitest';

import { simulatedSettings } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { back, handleOpenURL, navigateByName, navigateTopLevel, useIsAttended } from '..';
import { pageInFront, startSmallApplication, take, whereAmI } from '../navigation.fixtures';

const HOME = 'TopLevelHomeTabBarFeed';
const LINKS = `https://${simulatedSettings.deepLinksHost}/deeplink/v1`;
const { appState, authentication, links, systemBack } = simulatedPhone;

const open = (name: string, params?: object) => () => navigateByName(name, params);
const clearTo = (name: string) => () => navigateByName(name, {}, { shouldClearBackstack: true });

describe('a page that holds work', () => {
  beforeEach(() => {
    authentication.signIn();
    startSmallApplication();
    // A opens in the Feed tab and Work over the tabs, so closing Work must reveal A again.
    take(open('A'), open('Work', { day: 1 }));
  });

  test.each([
    ['to a page, from outside', ['orvel://main/hub/Public'], ', Public'],
    ['to a page, over HTTPS', [`${LINKS}/data/sleep`], ', SleepLandingPage'],
    ['and another', ['orvel://main/hub/B', 'orvel://main/feed/C'], ', B, C'],
    ['to a tab', ['orvel://main/hub', `${LINKS}/data`, `${LINKS}/live/tone`], ''],
    ['to a page, then to a tab', ['orvel://main/hub/B', 'orvel://main/settings'], ', B'],
    ['to the page itself', ['orvel://main/hub/Work?params={"day":2}'], ''],
    ['to the page itself, under another', ['orvel://main/hub/B', 'orvel://main/hub/Work'], ''],
  ])('stays open under a link %s', async (_title, urls, above) => {
    const { handle } = pageInFront();
    for (const url of urls) await act(() => handleOpenURL({ url }, 'notice'));
    expect(whereAmI()).toBe(`${HOME}, Work${above}`);

    while (pageInFront().handle !== handle) take(() => systemBack.press());
    // The same handle shows that Work was never closed and reopened. Day 1 is expected even after
    // the link with day 2, because returning to open work ignores the new parameters.
    expect(pageInFront()).toEqual({ name: 'Work', params: { day: 1 }, handle });
    take(back);
    expect(whereAmI()).toBe('Feed: FeedPageRoute, A');
  });

  test('stays open under links that come while the application is in the background', async () => {
    appState.set('background');
    links.tap('orvel://main/hub/Public');
    appState.set('active');

    await waitFor(() => expect(whereAmI()).toBe(`${HOME}, Work, Public`));
  });

  test.each([
    ['to a tab', open('Hub'), ''],
    ['and clears', clearTo('B'), ', B'],
    ['to its page anew', open('Work'), ''],
  ])('stays open when a page above it leads %s', (_title, lead, above) => {
    const { handle } = pageInFront();
    // The root now has home, Work, Public and the menu. `routesToKeep` finds Work at index 1 and
    // keeps two routes, so clearing to B makes B the third.
    take(open('Public'), open('FloatingActionModal'), lead);

    expect(whereAmI()).toBe(`${HOME}, Work${above}`);
    expect(handle.isFocused()).toBe(above === '');
  });

  test('leads to a tab by its own buttons', () => {
    // Here Work itself is in front, and `routesToKeep` only looks below that page, so Work may
    // close.
    take(open('Hub'));

    expect(whereAmI()).toBe('Hub: HubPageRoute');
  });

  test('is closed by a change of experience', () => {
    take(open('B'), () => navigateTopLevel('TopLevelLoggedOut'));

    expect(whereAmI()).toBe('TopLevelLoggedOut');
  });
});

test('a page is attended while both it and the application are in front', () => {
  let isAttended: boolean | undefined;
  function Filming() {
    // Each rendering overwrites the outer variable, so the false under `DebugPage` shows that the
    // covered page was rendered again.
    isAttended = useIsAttended();
    return null;
  }
  startSmallApplication({ pages: { Filming: { screen: Filming } } });
  const after = (step: () => void) => {
    take(step);
    return isAttended;
  };

  expect(after(open('Filming'))).toBe(true);
  expect(after(open('DebugPage'))).toBe(false);
  expect(after(back)).toBe(true);
  // An inactive application still counts as in front; only the background ends attendance.
  expect(after(() => appState.set('inactive'))).toBe(true);
  expect(after(() => appState.set('background'))).toBe(false);
  expect(after(() => appState.set('active'))).toBe(true);
});
