import { describeError } from '#platform/utilities';

import { initializeDebugFlags } from '../../common/debugFlags';
import { log } from '../../common/log';

/** Once at a start, signed in or not. Never rejects. */
export async function safeInitializeBraskDomainLocally(): Promise<void> {
  try {
    await initializeDebugFlags();
  } catch (error) {
    log.error(`The start of movement has failed: ${describeError(error)}`);
  }
}

/** Each time that the main experience appears. Not built yet: it loads nothing. */
export async function safeInitializeBraskDomainAfterLogin(): Promise<void> {}
