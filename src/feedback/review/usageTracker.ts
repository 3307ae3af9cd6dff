import * as v from 'valibot';

import { createSerialQueue, readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

const STORAGE_KEY = 'rateThisAppActionsTracker';

/**
 * The days of use before people are asked for a rating, so that they can form an opinion, and
 * between two such questions.
 */
const DAYS_BEFORE_ASKING = 7;

const Usage = v.object({
  /** Counted anew after each question. */
  daysOfUse: v.optional(v.number(), 0),
  /** The last day of use as an ISO date, in the phone's time zone. */
  lastDayOfUse: v.optional(v.string()),
  /** Actions of the person that suggest that they like the application. */
  actions: v.optional(v.record(v.string(), v.boolean()), {}),
  /** The questions that were asked. Each is only asked once on a phone. */
  asked: v.optional(v.array(v.string()), []),
});

type Usage = v.InferOutput<typeof Usage>;

const inTurn = createSerialQueue();

const read = async () => (await readStoredJson(STORAGE_KEY, Usage)) ?? v.parse(Usage, {});

/**
 * Changes the record, after earlier changes are done. If `change` returns nothing, nothing is
 * written. Returns whether it was.
 */
export function changeUsage(change: (usage: Usage) => Usage | undefined): Promise<boolean> {
  return inTurn(async () => {
    const changed = change(await read());
    if (changed) await RivuzePersistentStorage.setItem(STORAGE_KEY, JSON.stringify(changed));
    return changed !== undefined;
  });
}

const isDue = ({ daysOfUse, asked }: Usage, question: string) =>
  daysOfUse >= DAYS_BEFORE_ASKING && !asked.includes(question);

export const isQuestionDue = async (question: string): Promise<boolean> =>
  isDue(await inTurn(read), question);

/** Notes that a question is being asked. Returns false if it isn't due any more. */
export function claimQuestion(question: string): Promise<boolean> {
  return changeUsage((usage) =>
    isDue(usage, question)
      ? { ...usage, daysOfUse: 0, asked: [...usage.asked, question] }
      : undefined,
  );
}
