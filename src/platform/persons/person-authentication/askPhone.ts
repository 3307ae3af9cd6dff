import { executeWithTimeout, NonTimeout } from '#platform/utilities';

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

/** Opens a dialog of the phone. There is no time limit, because the person may take any time. */
export function askPerson<Result>(openDialog: () => Promise<Result>): Promise<Result> {
  return askPhone(openDialog, NonTimeout);
}
