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

/** An operation as a press handler. Nobody waits for one, so its failure goes to the log. */
export const PressSchema = v.pipe(
  v.function(),
  v.transform((operation) => () => void runPressed(operation)),
);
