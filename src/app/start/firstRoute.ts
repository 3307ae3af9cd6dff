import { BehaviorSubject } from 'rxjs';

import {
  isLoggedInWithRetries,
  navigateToNextTopLevelRoute,
  resetAppExperienceStateMachine,
} from '#core/navigation';
import { SplashScreen } from '#native';
import { Authentication } from '#platform/authentication';
import {
  describeError,
  executeWithTimeout,
  Log,
  ONE_SECOND_MS,
  timeout,
  useBehaviorSubject,
} from '#platform/utilities';

import { runUnawaited } from '../runUnawaited';
import { prepareForAccount, requestFirstFigures } from './preparation';

const START_UP_LIMIT_MS = 5 * ONE_SECOND_MS;
/**
 * The time limit for finding out who is signed in. It's long enough for the sign-out hooks of an
 * earlier account, which may run meanwhile.
 */
const SESSION_LIMIT_MS = 30 * ONE_SECOND_MS;

const hasFailed = new BehaviorSubject(false);
let startUp: Promise<unknown> = Promise.resolve();

/**
 * Delays the first route until start-up is done. If that fails or takes too long, the start goes
 * on, and only some settings lack their stored values.
 */
export function holdFirstRouteFor(work: Promise<unknown>): void {
  startUp = timeout(work, START_UP_LIMIT_MS).catch((error: unknown) =>
    Log.error('App', `Start-up has not completed: ${describeError(error)}`),
  );
}

async function enterRoute(askIfLoggedIn: () => Promise<boolean>): Promise<void> {
  hasFailed.next(false);
  try {
    const isLoggedIn = await askIfLoggedIn();
    if (isLoggedIn) runUnawaited('Requesting the first figures', requestFirstFigures);
    await navigateToNextTopLevelRoute(isLoggedIn);
  } catch (error) {
    Log.error('App', `There is no route to enter: ${describeError(error)}`);
    hasFailed.next(true);
    resetAppExperienceStateMachine();
  }
}

async function findSession(): Promise<boolean> {
  const [isLoggedIn] = await Promise.all([isLoggedInWithRetries(), startUp]);
  if (!isLoggedIn) {
    runUnawaited('Finishing a sign-out', Authentication.finishLogOut);
    return false;
  }

  const [isStillLoggedIn] = await Promise.all([
    executeWithTimeout(Authentication.resumeSession, SESSION_LIMIT_MS),
    prepareForAccount(),
  ]);
  return isStillLoggedIn;
}

/**
 * Leaves the splash page for the page where the person belongs. If that fails, the splash page says
 * so.
 */
export async function showFirstRoute(): Promise<void> {
  await enterRoute(findSession);
  runUnawaited('Hiding the splash screen', SplashScreen.hide);
}

export function showRouteAfterSignIn(): Promise<void> {
  return enterRoute(async () => {
    await prepareForAccount();
    return true;
  });
}

export function useHasStartFailed(): boolean {
  return useBehaviorSubject(hasFailed)[0];
}
