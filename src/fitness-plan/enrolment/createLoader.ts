import { deduplicateAsync, PfpLog } from '#fitness-plan/base';
import { AnswerDroppedError, createPersonMemory, rememberPerson } from '#platform/authentication';
import { describeError } from '#platform/utilities';

/** Ends when the person changes, and when somebody changes the plan with the service. */
const period = createPersonMemory(() => ({}));

/**
 * For whoever has just created, changed or ended the plan, or counted a workout: what was asked for
 * before is out of date. It isn't stored, and no later load joins it.
 */
export const dropLoadsUnderWay = (): void => period.clear();

/** Rejects in place of an answer that comes after the person or the plan has changed. */
export const ask = <Answer>(question: () => Promise<Answer>): Promise<Answer> =>
  period.load(question, (_, same) => same);

const missing = createPersonMemory(() => false);

/** For a load that begins: notes that something lacks which its person's pages show. */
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
 * A load that never rejects: it answers undefined when it has failed. Calls for the same week, or
 * without one, share it while it is under way.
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
