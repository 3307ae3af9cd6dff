import { isIOS } from '#native';
import { executeWithTimeout, NonTimeout, sleep } from '#platform/utilities';

import { toNamedError } from './errors';

/**
 * Calls the phone. Fails with one of the named errors, at the latest after the usual time limit.
 */
export async function askPhone<Result>(
  call: () => Promise<Result>,
  limitMs?: number,
): Promise<Result> {
  try {
    return await executeWithTimeout(call, limitMs);
  } catch (failure) {
    throw toNamedError(failure);
  }
}

/** On iOS, a spinner's window that closes takes a dialog above it along. */
const SPINNER_LEAVES_MS = 100;

/** Opens a dialog of the phone. There is no time limit, because the person may take any time. */
export async function askPerson<Result>(openDialog: () => Promise<Result>): Promise<Result> {
  if (isIOS()) await sleep(SPINNER_LEAVES_MS);
  return askPhone(openDialog, NonTimeout);
}
