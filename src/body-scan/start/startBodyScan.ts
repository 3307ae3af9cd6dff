import { subscribeToPersonChange } from '#platform/authentication';
import { createLogger, describeError } from '#platform/utilities';

import { forgetBodyScan } from './forgetBodyScan';

const log = createLogger('RivuzeVbc');

/** Runs once, after the first screen. */
export function startBodyScan(): void {
  subscribeToPersonChange(() => {
    forgetBodyScan().catch((error: unknown) => {
      log.error(`The last person's choices were not removed: ${describeError(error)}`);
    });
  });
}
