import * as v from 'valibot';

import { RUserQuestionAnswer, RUserQuestionnaireAnswers } from '#fitness-plan';
import { PfpLog } from '#fitness-plan/base';
import { getPlanId } from '#fitness-plan/data';
import { saveAnswers } from '#fitness-plan/questionnaires';
import { PFPConsts } from '#fitness-plan/service';
import { createPersonRecord } from '#platform/authentication';
import { createSerialQueue, describeError } from '#platform/utilities';

const FormerAnswers = v.object({
  planId: v.string(),
  questionnaireId: v.string(),
  questionnaireVersion: v.string(),
  questionAnswers: v.array(
    v.object({
      questionId: v.string(),
      questionVersion: v.string(),
      optionIds: v.array(v.string()),
    }),
  ),
  lastSync: v.string(),
});

/**
 * The answers from which the running plan was made. The service gets new answers before the person
 * has decided on a new plan, and derives each plan's goal from them. So this may be the only copy
 * that fits the running plan.
 */
const record = createPersonRecord('fitnessPlanFormerAnswers', FormerAnswers, { isOnlyCopy: true });

/**
 * Reads and writes take turns, as one intake may still restore the answers when the next one opens.
 */
const inTurn = createSerialQueue();

/**
 * Keeps the answers of a plan that is about to be changed. If the phone is full, the plan can be
 * changed all the same.
 */
export const keepFormerAnswers = (answers: RUserQuestionnaireAnswers): Promise<void> =>
  inTurn(() =>
    record.write(v.parse(FormerAnswers, { planId: getPlanId() ?? '', ...answers.toJS() })),
  ).catch((error: unknown) =>
    PfpLog.warn(`The plan's answers aren't kept: ${describeError(error)}`),
  );

export const dropFormerAnswers = (): Promise<void> => inTurn(record.remove);

/** Restores the answers if their plan still runs. Rejects when they can't be sent. */
export const bringFormerAnswersBack = (): Promise<void> =>
  inTurn(async () => {
    const { planId, questionAnswers, ...kept } = (await record.read()) ?? {};
    // A new plan was made from the new answers.
    if (!questionAnswers || planId !== (getPlanId() ?? '')) return;
    const answers = RUserQuestionnaireAnswers({
      ...kept,
      questionAnswers: questionAnswers.map((answer) => RUserQuestionAnswer(answer)),
    });
    await saveAnswers(answers, {
      stage: PFPConsts.WOB_CONFIG_STAGE,
      apiKey: PFPConsts.WOB_CONFIG_API_KEY,
    });
    await record.remove();
  });
