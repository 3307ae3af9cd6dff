import { describeError } from '#platform/utilities';

import type { FatalReason } from '../flow';

/** A step that has failed, for a reason that the service knows. */
export class StepFailure extends Error {
  readonly reason: FatalReason;

  constructor(reason: FatalReason, cause: unknown) {
    super(`${reason}: ${describeError(cause)}`, { cause });
    this.reason = reason;
  }
}

export const failAs = (reason: FatalReason) => (error: unknown) => {
  throw new StepFailure(reason, error);
};
