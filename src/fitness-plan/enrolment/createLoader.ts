import { deduplicateAsync, PfpLog } from '#fitness-plan/base';
import { AnswerDroppedError, createPersonMemory, rememberPerson } from '#platform/authentication';
import { describeError } from '#platform/utilities';

/**
 * Loads drop their answer if this period has ended meanwhile. It ends when the person changes, and
 * when the plan is changed at the service.
 */
const period = createPersonMemory(() => ({}));

/**
 * Discards the loads under way: nothing is stored, and no later load joins them. Call it after a
 * plan was created, changed or ended, or a workout has counted.
 */
export const dropLoadsUnderWay = (): void => period.clear();

/** Asks the service. Rejects if the person or the plan has changed before the answer. */
export const ask = <Answer>(question: () => Promise<Answer>): Promise<Answer> =>
  period.load(question, (_, same) => same);

const missing = createPersonMemory(() => false);

/**
 * Call it when a load begins. The function that it returns notes that the person's pages lack some
 * data.
 */
export function watchMissing(): () => void {
  const isSamePerson = rememberPerson();
  return () => {
    if (isSamePerson()) missing.set(true);
  };
}
export const isSomethingMissing = (): boolean => missing.get();
export const forgetMissing = (): void => missing.clear();

const reportDefault = (name: string, error: string) => PfpLog.error(`Error in ${name} - ${error}`);

/**
 * Creates a load that never rejects, and answers undefined when it has failed. Calls for the same
 * week, or without one, share a load that is under way.
 */
export function createLoader<Args extends [week?: number], Result>(
  name: string,
  load: (...args: Args) => Promise<Result>,
  report = reportDefault,
): (...args: Args) => Promise<Result | undefined> {
  async function attempt(...args: Args): Promise<Result | undefined> {
    const noteMissing = watchMissing();
    try {
      return await load(...args);
    } catch (error) {
      if (error instanceof AnswerDroppedError) {
        PfpLog.debug(`What ${name} has brought is out of date.`);
      } else {
        report(name, describeError(error));
      }
      noteMissing();
      return undefined;
    }
  }

  const shared = createPersonMemory(() => new Map<number | undefined, typeof attempt>());
  period.onEmptied(shared.clear);

  return (...args) => {
    const byWeek = shared.get();
    const share = byWeek.get(args[0]) ?? deduplicateAsync<Args, Result | undefined>(attempt, name);
    byWeek.set(args[0], share);
    return share(...args);
  };
}
