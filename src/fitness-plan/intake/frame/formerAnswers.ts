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
 * What the running plan was made from. The service has the new answers before anybody has decided on
 * a new plan, and takes each plan's goal from them: these may be the only ones that fit it.
 */
const record = createPersonRecord('fitnessPlanFormerAnswers', FormerAnswers, { isOnlyCopy: true });

/** One intake may still bring them back when the next one opens. */
const inTurn = createSerialQueue();

/** For a plan that is about to be changed. On a full phone it can be changed all the same. */
export const keepFormerAnswers = (answers: RUserQuestionnaireAnswers): Promise<void> =>
  inTurn(() =>
    record.write(v.parse(FormerAnswers, { planId: getPlanId() ?? '', ...answers.toJS() })),
  ).catch((error: unknown) =>
    PfpLog.warn(`The plan's answers aren't kept: ${describeError(error)}`),
  );

export const dropFormerAnswers = (): Promise<void> => inTurn(record.remove);

/** If the plan still runs, whose intake had changed them. It rejects when they can't be sent. */
export const bringFormerAnswersBack = (): Promise<void> =>
  inTurn(async () => {
    const { planId, questionAnswers, ...kept } = (await record.read()) ?? {};
    // Another plan was made from the new ones.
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
