import * as v from 'valibot';

import { createSerialQueue, readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

const STORAGE_KEY = 'rateThisAppActionsTracker';

/** Nobody is asked for an opinion before they can have one. */
const DAYS_BEFORE_ASKING = 7;

const Usage = v.object({
  daysOfUse: v.optional(v.number(), 0),
  /** An ISO date, in the phone's zone. */
  lastDayOfUse: v.optional(v.string()),
  /** What the person has done that speaks for liking the application. */
  actions: v.optional(v.record(v.string(), v.boolean()), {}),
  /** The questions that were put. None is put twice on one phone. */
  asked: v.optional(v.array(v.string()), []),
});

type Usage = v.InferOutput<typeof Usage>;

const inTurn = createSerialQueue();

const read = async () => (await readStoredJson(STORAGE_KEY, Usage)) ?? v.parse(Usage, {});

/** Changes run one after another. One that answers nothing writes nothing. Whether it wrote. */
export function changeUsage(change: (usage: Usage) => Usage | undefined): Promise<boolean> {
  return inTurn(async () => {
    const changed = change(await read());
    if (changed) await RivuzePersistentStorage.setItem(STORAGE_KEY, JSON.stringify(changed));
    return changed !== undefined;
  });
}

export async function isQuestionDue(question: string): Promise<boolean> {
  const { daysOfUse, asked } = await inTurn(read);
  return daysOfUse >= DAYS_BEFORE_ASKING && !asked.includes(question);
}

/** Notes the question as put. False if somebody else was quicker. */
export function claimQuestion(question: string): Promise<boolean> {
  return changeUsage((usage) =>
    usage.asked.includes(question) ? undefined : { ...usage, asked: [...usage.asked, question] },
  );
}
