import { useEffect } from 'react';

import { getState } from '#core/store';
import {
  Authentication,
  initAuthErrorHandlerListener,
  LogoutListener,
  registerAuthErrorHandlerListener,
  type AuthError,
} from '#platform/authentication';
import { createMetrics } from '#platform/metrics';
import { describeError } from '#platform/utilities';

import { log } from '../log';
import type { AppExperience } from './AppExperience';
import { getCurrentAppExperience, resetAppExperienceStateMachine } from './experienceMachine';
import { navigateTopLevel } from './navigateTopLevel';

const SIGNED_IN_EXPERIENCES: readonly AppExperience[] = [
  'TopLevelOobe',
  'TopLevelHomeTabBarFeed',
  'TopLevelLoggingOut',
];

const { recordCounter } = createMetrics({
  serviceName: 'UserLoggedOutErrorHandlerMetrics',
  metrics: { NavigateToUserHasLoggedOutPage: ['Count'], UnknownCases: ['Count'] },
});

function enterAnew(experience: AppExperience): void {
  resetAppExperienceStateMachine();
  navigateTopLevel(experience);
}

/**
 * Shows the logged-out page after a sign-out. The splash page and the sign-in page stay: the
 * sign-out hooks also run behind them, when another account takes over the phone.
 */
export function navigateToLoggedOutPage(): void {
  if (SIGNED_IN_EXPERIENCES.includes(getCurrentAppExperience())) enterAnew('TopLevelLoggedOut');
}

async function handleAuthError({ type }: AuthError): Promise<void> {
  const isLoggedIn = getState().common?.authentication.logInStatus === 'LOGGED_IN';
  if (!isLoggedIn || type !== 'USER_HAS_LOGGED_OUT') return;

  if (!(await Authentication.hasUserSignedInBefore())) {
    recordCounter('UnknownCases', 'Count');
    return;
  }
  // Every request that was under way reports the same sign-out, so only the first counts.
  if (getCurrentAppExperience() === 'TopLevelLoggedOut') return;
  recordCounter('NavigateToUserHasLoggedOutPage', 'Count');
  enterAnew('TopLevelLoggedOut');
}

function listenForSignOut(): () => void {
  /** The experience before the signing-out page, while that shows. */
  let experienceBefore: AppExperience | undefined;

  initAuthErrorHandlerListener();
  const removers = [
    registerAuthErrorHandlerListener((error) => {
      handleAuthError(error).catch((failure: unknown) =>
        log.error(`Can't follow the end of the session: ${describeError(failure)}`),
      );
    }),
    LogoutListener.registerLogoutListener(() => {
      experienceBefore = getCurrentAppExperience();
      navigateTopLevel('TopLevelLoggingOut');
    }),
    LogoutListener.registerLogoutFailureListener(() => {
      if (experienceBefore) enterAnew(experienceBefore);
      experienceBefore = undefined;
    }),
  ];
  return () => removers.forEach((remove) => remove());
}

/**
 * Changes pages after a sign-out, a failed sign-out, and a session that the service has ended. The
 * root component uses this.
 */
export function useLoggedOutUserListener(): void {
  useEffect(() => listenForSignOut(), []);
}
