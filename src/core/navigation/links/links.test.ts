import { act, waitFor } from '@testing-library/react';
import { beforeEach, describe, expect, test } from 'vitest';

import { Notifications } from '#platform/notifications';
import { sleep, withoutQuery } from '#platform/utilities';
import { simulatedCloud, simulatedSettings } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

import {
  createDeepLinkingURIFromPageNameAndProps,
  handleDeepLinkingURI,
  handleDeepLinkingUrl,
  handleOpenURL,
  navigateByName,
  navigateTopLevel,
} from '..';
import { pageInFront, startSmallApplication, take, whereAmI } from '../navigation.fixtures';
import type { DeepLinkMap } from './DeepLinkMap';

const HOME = 'TopLevelHomeTabBarFeed';
const FEED = 'Feed: FeedPageRoute';
const HOST = `https://${simulatedSettings.deepLinksHost}`;
const V1 = `${HOST}/deeplink/v1`;
const { analytics, authentication, links, log, metrics, notifications } = simulatedPhone;

const counted = (method: string, metric = 'SuccessRate') =>
  metrics.values(`RivuzeNavigation.${method}`, metric);
const linkEvents = () => analytics.events('NOTIFICATION').map(({ attributes }) => attributes);
const redirected = (target: string) =>
  `${HOST}/gp/r.html?C=spring&M=m1&R=r1&U=${encodeURIComponent(target)}`;
const clicks = () => simulatedCloud.service('deepLinks').requests();

describe('an HTTPS link', () => {
  const deepLinkMaps: DeepLinkMap[] = [
    { debug: { navigationScreens: ['Hub', 'DebugPage'] } },
    { two: { navigationScreens: ['Hub', 'A', 'B'] } },
  ];
  beforeEach(() => startSmallApplication({ deepLinkMaps }));

  const BROWSE = 'Lab: MyLabsBrowsePageWrapper';

  test.each([
    [`${HOST}/deeplink//v1//data/`, 'Hub: HubPageRoute', {}],
    [`https://${simulatedSettings.deepLinksPreReleaseHost}/deeplink/v1/feed#top`, FEED, {}],
    [`${V1}/data/sleep?day=1`, 'Hub: HubPageRoute, SleepLandingPage', {}],
    [
      `${V1}/discover/programs/view?catalogExperimentId=a%2Fb+c&other=1`,
      `${BROWSE}, MyLabsExperimentDetailPage`,
      { catalogExperimentId: 'a/b c' },
    ],
    [
      `${V1}/discover/fitness`,
      BROWSE,
      {
        programFilters: [{ type: 'Domain', value: 'ACTIVITY' }],
        workoutFilters: null,
        recipeFilters: null,
      },
    ],
    [
      `${V1}/discover/workouts?tag=a,b&empty&level=c&level=d,e`,
      BROWSE,
      {
        workoutFilters: [
          { type: 'tag', value: 'a' },
          { type: 'tag', value: 'b' },
          { type: 'level', value: 'c' },
          { type: 'level', value: 'd,e' },
        ],
      },
    ],
    [
      `${V1}/discover/recipes`,
      BROWSE,
      { recipeFilters: [], workoutFilters: null, programFilters: null },
    ],
    [`${V1}/live/tone`, 'Live: LiveModeTab: VBMLiveSentiment', {}],
    [`${V1}/debug`, `${HOME}, DebugPage`, {}],
    [`${V1}/two`, 'Hub: HubPageRoute, A, B', {}],
  ])('%s opens its page', (link, place, params) => {
    take(
      () => navigateByName('C'),
      () => navigateByName('FloatingActionModal'),
      () => handleDeepLinkingUrl(link),
    );

    expect([whereAmI(), pageInFront().params]).toEqual([place, params]);
    expect(counted('handleDeepLinkingUrl')).toEqual([1]);
  });

  test.each([
    [`http://evil.test/deeplink/v1/data`, 'protocol not in https:', 'MalformedUrlError'],
    ['no link at all', 'protocol not in', 'MalformedUrlError'],
    [`${HOST}.evil.test/deeplink/v1/data`, 'hostname not in', 'MalformedUrlError'],
    [`${HOST}:1@evil.test/deeplink/v1/data`, 'hostname not in', 'MalformedUrlError'],
    [`${HOST}/v1/data`, 'does not start with /deeplink/', 'MalformedUrlError'],
    [`${HOST}/deeplink/data`, 'no version or invalid version', 'VersionError'],
    [`${HOST}/deeplink/v2/data`, 'no version or invalid version', 'VersionError'],
    [`${V1}/constructor`, 'invalid deeplink page', 'PageResolutionError'],
    [
      `${V1}/discover/programs/view?revisionId=1`,
      'invalid deeplink parameters',
      'discover.programs.view.ParameterError',
    ],
    [`${HOST}/gp/r.html?U=`, 'did not provide a redirect url', 'MissingRedirectUrlError'],
    [`${HOST}/gp/r.html?U=%25E0%25A4%25`, "can't be decoded", 'InvalidDeepLinkError'],
  ])('%s is wrong', (link, message, error) => {
    take(() => expect(() => handleDeepLinkingUrl(link)).toThrow(message));

    expect(whereAmI()).toBe(FEED);
    expect(counted(`handleDeepLinkingUrl.${error}`, 'ErrorRate')).toEqual([1]);
    expect(counted('handleDeepLinkingUrl.InvalidDeepLinkError', 'ErrorRate')).toEqual([1]);
    expect(counted('handleDeepLinkingUrl.UnexpectedError', 'ErrorRate')).toEqual([0]);
  });

  test('to a missing page brings its tab forward, and logs both its events', async () => {
    const link = `${V1}/data/nutrition`;
    take(() => expect(() => handleDeepLinkingUrl(link)).toThrow('failed to navigate to a page'));

    expect(whereAmI()).toBe('Hub: HubPageRoute');
    expect(log.messages({ tag: 'DeepLinking' })).toEqual([
      'Failed to navigate to screen MealPlanPage within the list of screens: Hub,MealPlanPage',
    ]);
    expect(counted('handleDeepLinkingUrl.data.nutrition')).toEqual([0]);
    await expect
      .poll(() => linkEvents().filter(({ campaignId }) => campaignId === link))
      .toMatchObject([
        { notificationType: 'PRESSED', notificationCategory: 'deep_link_open_success' },
        { notificationCategory: 'deep_link_open_error', reasonCode: 'gotUnexpectedError' },
      ]);
  });

  test('through the redirector reports its click and its campaign', async () => {
    const link = redirected(`${V1}/data`);
    take(() => handleDeepLinkingUrl(link));

    expect(whereAmI()).toBe('Hub: HubPageRoute');
    await expect.poll(() => counted('handleDeepLinkingUrl.FetchWavikRequest')).toEqual([1]);
    expect(clicks()).toMatchObject([{ url: link }]);
    expect(linkEvents().at(-1)).toMatchObject({
      notificationType: 'EMAIL',
      notificationCategory: 'deep_link_wavik_open_success',
      campaignId: 'spring',
      messageId: 'm1',
      recipientId: 'r1',
    });
  });

  test('opens although the redirector refuses', async () => {
    simulatedCloud.service('deepLinks').refuse(503);
    take(() => handleDeepLinkingUrl(redirected(`${V1}/data`)));

    expect(whereAmI()).toBe('Hub: HubPageRoute');
    await expect.poll(() => counted('handleDeepLinkingUrl.FetchWavikRequest')).toEqual([0]);
  });

  test("the redirector's target has to be on a link host too", async () => {
    const link = redirected('https://evil.test/deeplink/v1/data');
    expect(() => handleDeepLinkingUrl(link)).toThrow('hostname not in');

    expect(counted('handleDeepLinkingUrl.MalformedUrlError', 'ErrorRate')).toEqual([0, 1]);
    await expect.poll(clicks).toHaveLength(1);
  });
});

describe('a link of the own scheme', () => {
  beforeEach(() => startSmallApplication());

  test.each([
    ['orvel://main/settings', 'Settings: SettingsPage', {}],
    ['orvel://main/Domain/Public?day=1', 'Hub: HubPageRoute, Public', { day: '1' }],
    ['orvel://main/hub/Public?params={"day":1}', 'Hub: HubPageRoute, Public', { day: 1 }],
    ['orvel://oobe', 'TopLevelOobe', {}],
  ])('%s opens its page', (uri, place, params) => {
    take(() => handleDeepLinkingURI(uri, HOME));

    expect([whereAmI(), pageInFront().params]).toEqual([place, params]);
    expect(counted('handleDeepLinkingCustomUri')).toEqual([1]);
  });

  test.each([
    ['other://main/hub', 'outside', 'RecogonizedCustomUriPrefix'],
    ['orvel://else/hub', 'outside', 'GetCustomUriAction'],
    ['orvel://main/nowhere/Public', 'outside', 'GetCustomUriAction'],
    ['orvel://main/hub/A', 'outside', 'GetCustomUriAction'],
    ['orvel://main/hub/DebugPage', 'outside', 'GetCustomUriAction'],
    ['orvel://main/hub/Public?params=[', 'outside', 'GetCustomUriAction'],
    ['orvel://main/hub/VbmOobe?screen=Step3', 'outside', 'GetCustomUriAction'],
    ['orvel://main/hub/constructor', 'notice', 'GetCustomUriAction'],
    ['orvel://main/hub/TopLevelLoggedOut', 'notice', 'GetCustomUriAction'],
  ] as const)('%s from %s moves nothing', (uri, source, step) => {
    take(() => expect(() => handleDeepLinkingURI(uri, HOME, source)).toThrow(withoutQuery(uri)));

    expect(whereAmI()).toBe(FEED);
    expect(counted(`handleDeepLinkingCustomUri.${step}`)).toEqual([0]);
    expect(counted('handleDeepLinkingCustomUri')).toEqual([0]);
  });

  test('in a notice opens any page, with its parameters as they were', async () => {
    authentication.signIn();
    const params = { day: 3, note: 'a&b=c+d%/é?#', tags: [null, true] };
    // @ts-expect-error -- Nobody has declared this page.
    const uri = createDeepLinkingURIFromPageNameAndProps('main', 'hub', 'A', params);
    const notificationInfo = { type: 'deeplinking', payload: { uri } };
    notifications.setStatus('Authorized');
    Notifications.sendInstantNotification({ title: 'T', body: 'B', notificationInfo });
    await expect.poll(notifications.shown).toHaveLength(1);

    for (const { id } of notifications.shown()) notifications.tap(id);
    await waitFor(() => expect(whereAmI()).toBe('Hub: HubPageRoute, A'));
    expect(pageInFront().params).toEqual(params);
  });
});

describe('the gate', () => {
  const blocked = () => counted('handleOpenURL.navigationBlockedByOobe', 'Count');

  test.each([`${V1}/data`, 'orvel://main/hub'])('lets %s through from the phone', async (url) => {
    authentication.signIn();
    startSmallApplication();
    links.tap(url);

    await waitFor(() => expect(whereAmI()).toBe('Hub: HubPageRoute'));
    expect(blocked()).toEqual([0]);
  });

  test.each([
    { isSignedIn: false, isOnboarded: true, experience: 'TopLevelLaunchPage' },
    { isSignedIn: false, isOnboarded: true, experience: HOME },
    { isSignedIn: true, isOnboarded: false, experience: HOME },
    { isSignedIn: true, isOnboarded: true, experience: 'TopLevelOobe' },
  ] as const)('drops a link for good: %o', async ({ isSignedIn, isOnboarded, experience }) => {
    if (isSignedIn) authentication.signIn();
    const answers = { hasUserCompletedOobe: async () => isOnboarded };
    startSmallApplication({ experience, answers });

    await act(() => handleOpenURL({ url: `${V1}/data` }));
    expect(blocked()).toEqual([1]);
    if (experience !== HOME) take(() => navigateTopLevel(HOME));
    expect(whereAmI()).toBe(FEED);
  });

  test.each([
    { isOnboarded: true, place: FEED },
    { isOnboarded: false, place: 'TopLevelOobe' },
  ])('onboarding finished: $isOnboarded, so its link leads to $place', async (row) => {
    authentication.signIn();
    startSmallApplication({ answers: { hasUserCompletedOobe: async () => row.isOnboarded } });

    await act(() => handleOpenURL({ url: 'orvel://oobe' }));
    expect(whereAmI()).toBe(row.place);
  });

  test.each([
    ['https://evil.test/deeplink/v1/data', 'hostname not in', 'checkForDeepLink'],
    ['orvel://main/hub/A', 'Unable to handle the url', 'handleDeepLinkingURI'],
  ])('passes no failure of %s on, and the log says why', async (url, reason, method) => {
    authentication.signIn();
    startSmallApplication();
    await act(() => handleOpenURL({ url }));

    expect(log.messages({ tag: 'DeepLinking' }).at(-1)).toContain(reason);
    expect(counted(method)).toEqual([0]);
  });

  test('holds the link that starts the application until the main experience shows', async () => {
    authentication.signIn();
    const [started, { navigateToNextTopLevelRoute }] = await launch(() => {
      links.tap(`${V1}/data/sleep`);
      return Promise.all([import('../navigation.fixtures'), import('..')]);
    });
    started.startSmallApplication({ experience: 'TopLevelSplashscreen' });
    await act(() => sleep(20));
    expect(blocked()).toEqual([]);

    await act(() => navigateToNextTopLevelRoute(true));
    await waitFor(() => expect(started.whereAmI()).toBe('Hub: HubPageRoute, SleepLandingPage'));
  });
});
