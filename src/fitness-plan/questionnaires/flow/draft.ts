import * as v from 'valibot';

import type { RQuestionnaire } from '#fitness-plan';
import { createPersonRecord } from '#platform/authentication';
import { describeError } from '#platform/utilities';

import { WobPlatformLog as log } from '../client/log';
import { keepOffered, type Chosen } from './answering';

const Draft = v.object({
  questionnaireId: v.string(),
  questionnaireVersion: v.string(),
  chosen: v.record(v.string(), v.array(v.string())),
  index: v.pipe(v.number(), v.integer(), v.minValue(0)),
});

/**
 * The answers that haven't been sent yet. There's only one draft, for the questionnaire that was
 * answered last.
 */
const record = createPersonRecord('questionnaireDraft', Draft, { isOnlyCopy: true });

/** Logs failures of the storage, so that the person can go on answering. */
const attempt = <Result>(act: Promise<Result>): Promise<Result | void> =>
  act.catch((error: unknown) => {
    log.warn(`The draft stays as it was: ${describeError(error)}`);
  });

/** Reads the draft of a questionnaire that was left halfway. */
export async function readDraft(questionnaire: RQuestionnaire) {
  const draft = await attempt(record.read());
  const { id, version, questions } = questionnaire;
  if (draft?.questionnaireId !== id || draft.questionnaireVersion !== version) return undefined;
  const index = Math.min(draft.index, questions.length - 1);
  return { chosen: keepOffered(questionnaire, draft.chosen), index };
}

export const writeDraft = (
  { id, version }: RQuestionnaire,
  { chosen, index }: { chosen: Chosen; index: number },
): Promise<void> =>
  attempt(
    record.write({
      questionnaireId: id,
      questionnaireVersion: version,
      chosen: Object.fromEntries(Object.entries(chosen).map(([key, ids]) => [key, [...ids]])),
      index,
    }),
  );

export const dropDraft = (): Promise<void> => attempt(record.remove());

/** Drops the draft if it belongs to that questionnaire, so that the person begins afresh. */
export async function dropDraftOf(questionnaireId: string): Promise<void> {
  const draft = await attempt(record.read());
  if (draft?.questionnaireId === questionnaireId) await dropDraft();
}
