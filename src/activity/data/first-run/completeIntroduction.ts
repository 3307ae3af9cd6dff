import { getCurrentAppExperience } from '#core/navigation';
import { createLogger, describeError } from '#platform/utilities';

import { markFtueAsCompleted } from './ftueStorage';

const log = createLogger('ActivityIntroduction');

/** For a screen that knows that the person needs none any more. */
export function completeIntroduction(): void {
  // A sign-out changes screens too, and the next person hasn't seen it.
  if (getCurrentAppExperience() !== 'TopLevelHomeTabBarFeed') return;
  markFtueAsCompleted().catch((error: unknown) =>
    log.warn(`The introduction will be shown again: ${describeError(error)}`),
  );
}
