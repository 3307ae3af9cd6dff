import * as v from 'valibot';

import { describeError } from '#platform/utilities';

import { log } from '../log';

async function runPressed(operation: () => unknown) {
  try {
    await operation();
  } catch (error) {
    log.error(`A press on a widget failed: ${describeError(error)}`);
  }
}

/** A press handler from an operation. Nobody waits for it, so its failure is logged. */
export const PressSchema = v.pipe(
  v.function(),
  v.transform((operation) => () => void runPressed(operation)),
);
