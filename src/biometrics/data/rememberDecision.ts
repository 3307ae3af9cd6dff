import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';
import { createLogger, describeError, ONE_SECOND_MS, sleep } from '#platform/utilities';

const log = createLogger('CardOrder');

/** Without an earlier answer. */
const FIRST_ANSWER_LIMIT_MS = ONE_SECOND_MS;

/**
 * For a treatment that only decides where cards stand, so that none is held up by the service: it is
 * as it was last. What the service says now holds the next time. The name is that of its record.
 */
export function rememberDecision(
  name: string,
  ask: () => Promise<boolean>,
): () => Promise<boolean> {
  const record = createPersonRecord(name, v.boolean());

  async function askAndKeep(last: boolean | null): Promise<boolean> {
    const decision = await ask();
    if (decision !== last) await record.write(decision);
    return decision;
  }

  return async () => {
    const last = await record.read();
    const answer = askAndKeep(last);
    if (last === null)
      return Promise.race([answer, sleep(FIRST_ANSWER_LIMIT_MS).then(() => false)]);

    answer.catch((error: unknown) => log.error(`${name} stays as it was: ${describeError(error)}`));
    return last;
  };
}
