import type { IntakeFlowStep } from '#fitness-plan/base';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';

// Not built yet: nothing is known.

/** Brings back into the slice what a restart has lost. */
export const initializeIsIntakeInProgress = async (): Promise<void> => {};
/** Changes the slice first, and rejects when it can't be kept. */
export const updateIsIntakeInProgress = async (_isInProgress: boolean): Promise<void> => {};

/** How far a new plan's intake has come. */
export const readLatestIntakeStep = async (): Promise<IntakeFlowStep | null> => null;
/** Nothing clears it. */
export const updateLatestIntakeStep = async (_step?: IntakeFlowStep | null): Promise<void> => {};

/** "NO_GOAL" when the answers that the phone holds don't name one. */
export const getUserGoalFromPfpQuestionnaireState = (
  _questionnaireId: string,
): OutcomeGoalTypeEnum => 'NO_GOAL';
/** The person begins the plan's questionnaire afresh. */
export const clearAnswersFromPfpQuestionnaire = (): void => {};
