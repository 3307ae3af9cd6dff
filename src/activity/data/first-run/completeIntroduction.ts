import { getCurrentAppExperience } from '#core/navigation';
import { createLogger, describeError } from '#platform/utilities';

import { markFtueAsCompleted } from './ftueStorage';

const log = createLogger('ActivityIntroduction');

/** Marks the introduction as seen. Screens call this when the person no longer needs it. */
export function completeIntroduction(): void {
  // A sign-out also changes screens, and the next person hasn't seen the introduction.
  if (getCurrentAppExperience() !== 'TopLevelHomeTabBarFeed') return;
  markFtueAsCompleted().catch((error: unknown) =>
    log.warn(`The introduction will be shown again: ${describeError(error)}`),
  );
}
