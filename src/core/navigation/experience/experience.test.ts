import { act, waitFor } from '@testing-library/react';
import { describe, expect, test, vi } from 'vitest';

import { Authentication, installBandDeregistration } from '#platform/authentication';
import { simulatedPhone } from '#simulator/phone';

import {
  getCurrentAppExperience,
  isLoggedInWithRetries,
  navigateByName,
  navigateToLoggedOutPage,
  navigateToNextTopLevelRoute,
  navigateTopLevel,
  resetAppExperienceStateMachine,
  type AppExperience,
} from '..';
import {
  inOneTurn,
  pageInFront,
  startSmallApplication,
  take,
  whereAmI,
} from '../navigation.fixtures';

const HOME = 'TopLevelHomeTabBarFeed';
const { authentication, log, metrics, steps } = simulatedPhone;

const goTo = (experience: AppExperience) => () => navigateTopLevel(experience);
const open = (name: string) => () => navigateByName(name);

describe('navigateTopLevel', () => {
  test('a transition that the machine refuses happens in the legacy tree', () => {
    startSmallApplication({ experience: 'TopLevelLaunchPage' });
    take(goTo(HOME));

    expect(getCurrentAppExperience()).toBe('TopLevelLaunchPage');
    expect(whereAmI()).toBe('Feed: FeedPageRoute');
    expect(log.messages({ level: 'error', tag: 'AppExperience' })).toEqual([
      `Transition from TopLevelLaunchPage to ${HOME} is not allowed. You may need to use 'navigate' instead.`,
    ]);
  });

  test('and throws where there is none', () => {
    startSmallApplication({ experience: 'TopLevelSplashscreen' });

    expect(goTo('TopLevelLoggingOut')).toThrow("hasn't been initialized yet");
  });

  test.each([
    { way: 'directly', steps: [goTo(HOME)] },
    { way: 'through a second onboarding', steps: [goTo('TopLevelOobe'), goTo(HOME)] },
    { way: 'by a reset', steps: [inOneTurn(resetAppExperienceStateMachine, goTo(HOME))] },
  ])('going to the experience that shows, $way, brings up its first page', ({ steps: way }) => {
    startSmallApplication();
    take(open('A'), open('Hub'), open('DebugPage'), ...way);

    expect(whereAmI()).toBe('Feed: FeedPageRoute');
    take(open('B'));
    expect(whereAmI()).toBe('Feed: FeedPageRoute, B');
  });

  test('a page asked for in the same turn opens in the new experience', () => {
    startSmallApplication({ experience: 'TopLevelOobe' });
    take(inOneTurn(goTo(HOME), open('Hub'), open('A')));

    expect(whereAmI()).toBe('Hub: HubPageRoute, A');
  });

  test('but not in the one after it', () => {
    startSmallApplication({ experience: 'TopLevelOobe' });
    take(inOneTurn(goTo(HOME), open('A'), resetAppExperienceStateMachine));
    expect(pageInFront().name).toBe('TopLevelSplashscreen');

    take(goTo(HOME));
    expect(whereAmI()).toBe('Feed: FeedPageRoute');
  });
});

describe.each(['TopLevelSplashscreen', 'TopLevelLaunchPage', 'TopLevelLoggedOut'] as const)(
  'the next route after %s',
  (experience) => {
    test.each([
      { isLoggedIn: true, isOnboarded: true, wasSignedIn: false, route: HOME },
      { isLoggedIn: true, isOnboarded: false, wasSignedIn: false, route: 'TopLevelOobe' },
      { isLoggedIn: false, isOnboarded: true, wasSignedIn: true, route: 'TopLevelLoggedOut' },
      { isLoggedIn: false, isOnboarded: false, wasSignedIn: false, route: 'TopLevelLaunchPage' },
    ])('is $route', async ({ isLoggedIn, isOnboarded, wasSignedIn, route }) => {
      const answers = {
        hasUserCompletedOobe: async () => isOnboarded,
        shouldNavigateToLoggedOutPage: async () => wasSignedIn,
      };
      startSmallApplication({ experience, answers });

      expect(await act(() => navigateToNextTopLevelRoute(isLoggedIn))).toBe(route);
      expect(getCurrentAppExperience()).toBe(route);
      expect(pageInFront().name).toBe(route === HOME ? 'FeedPageRoute' : route);
      expect(metrics.values('NavigateFromAppLaunch', 'Count')).toEqual(wasSignedIn ? [1] : []);
    });
  },
);

test('a choice that fails is a named error, and the page stays', async () => {
  const cause = new Error('No storage');
  const answers = { hasUserCompletedOobe: () => Promise.reject(cause) };
  startSmallApplication({ experience: 'TopLevelLaunchPage', answers });

  await expect(navigateToNextTopLevelRoute(true)).rejects.toMatchObject({
    name: 'NavigateToNextTopLevelRouteError',
    cause,
  });
  expect(pageInFront().name).toBe('TopLevelLaunchPage');
  expect(metrics.values('NavigateToNextTopLevelRoute', 'SuccessRate')).toEqual([0]);
});

describe('isLoggedInWithRetries', () => {
  const retries = () => metrics.values('AppStartUpAuthentication', 'Retry').length;

  test('asks again after 50, 150 and 450 ms', async () => {
    vi.useFakeTimers();
    authentication.signIn();
    steps.refuse('Authentication.isLoggedIn', 3);
    const onAnswer = vi.fn();
    void isLoggedInWithRetries().then(onAnswer);

    await vi.advanceTimersByTimeAsync(649);
    expect(onAnswer).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(2);
    expect(onAnswer).toHaveBeenCalledWith(true);
    expect(retries()).toBe(3);
  });

  test('gives up after five attempts', async () => {
    vi.useFakeTimers();
    steps.refuse('Authentication.isLoggedIn');
    const outcome = isLoggedInWithRetries().catch(() => 'failed');

    await vi.runAllTimersAsync();
    expect([await outcome, retries()]).toEqual(['failed', 4]);
  });
});

describe('the end of a session', () => {
  async function startSignedIn(experience: AppExperience = HOME) {
    authentication.signIn();
    const lifecycleHandler = { onLogout: navigateToLoggedOutPage };
    const manifests = [{ name: 'Platform', pages: {}, debugPages: {}, lifecycleHandler }];
    startSmallApplication({ experience, manifests });
    await act(Authentication.resumeSession);
  }

  test.each([HOME, 'TopLevelOobe'] as const)('a sign-out from %s', async (experience) => {
    let finishDeregistration = () => {};
    installBandDeregistration(() => new Promise<void>((done) => (finishDeregistration = done)));
    await startSignedIn(experience);

    await act(async () => void Authentication.logOut());
    expect(pageInFront().name).toBe('TopLevelLoggingOut');

    finishDeregistration();
    await waitFor(() => expect(pageInFront().name).toBe('TopLevelLoggedOut'));
    expect(getCurrentAppExperience()).toBe('TopLevelLoggedOut');
  });

  test.each([
    { experience: HOME, page: 'FeedPageRoute' },
    { experience: 'TopLevelOobe', page: 'TopLevelOobe' },
  ] as const)('a sign-out that fails returns to $experience', async ({ experience, page }) => {
    installBandDeregistration(() => Promise.reject(new Error('Offline')));
    await startSignedIn(experience);

    await act(() => expect(Authentication.logOut()).rejects.toThrow('Offline'));
    expect([getCurrentAppExperience(), pageInFront().name]).toEqual([experience, page]);
  });

  test('the service ends it: the signed-out page, once, and from there home with its menu', async () => {
    await startSignedIn();
    authentication.endSession();
    await waitFor(() => expect(pageInFront().name).toBe('TopLevelLoggedOut'));

    const { handle } = pageInFront();
    await act(() => Authentication.getAccessToken().catch(() => {}));
    await act(Authentication.hasUserSignedInBefore);
    expect(pageInFront().handle).toBe(handle);
    expect(metrics.values('NavigateToUserHasLoggedOutPage', 'Count')).toEqual([1]);

    await act(() => navigateToNextTopLevelRoute(true));
    take(open('FloatingActionModal'));
    expect(pageInFront().name).toBe('FloatingActionModal');
  });

  test("it is ignored while the store doesn't count anybody as signed in", async () => {
    authentication.signIn();
    startSmallApplication();
    authentication.endSession();
    await act(Authentication.hasUserSignedInBefore);

    expect(getCurrentAppExperience()).toBe(HOME);
    expect(metrics.list('UnknownCases')).toEqual([]);
  });

  test("an earlier account's sign-out hooks leave the launch page alone", () => {
    startSmallApplication({ experience: 'TopLevelLaunchPage' });
    take(navigateToLoggedOutPage);

    expect(pageInFront().name).toBe('TopLevelLaunchPage');
  });
});
