/*
 * Sends a changed choice of workouts to the running program, by building the same request as for a
 * new one and passing on a part of it.
 */
import type { PfpFitnessProgram } from '#fitness-plan';
import { commonActions } from '#fitness-plan/actions';

import { createRequestBasedOnSelection } from '../goals/planSelection';
import type { DadeFrequencySelection, QuestionnaireInfo } from '../IntakeFlowContext';

/** Changes the running program, which keeps its goal, its days and its first measurement. */
export function changeProgram(
  selection: DadeFrequencySelection,
  { questionnaireID, questionnaireVersion }: QuestionnaireInfo,
): Promise<PfpFitnessProgram | undefined> {
  // The other fields of the request are left out on purpose of the edit, so they don't replace
  // what the program has.
  const { difficulty, adherenceGoal, projections } = createRequestBasedOnSelection(
    selection,
    questionnaireID,
    questionnaireVersion,
  );
  // Without projections, `milestones` and `target` are passed as undefined.
  return commonActions.editAndStoreFitnessProgram({
    difficulty,
    adherenceGoal,
    milestones: projections?.milestones,
    target: projections?.target,
  });
}
