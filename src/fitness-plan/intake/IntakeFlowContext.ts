import { createContext, useContext, type RefObject } from 'react';

import type { ProgramProjection } from '#fitness-plan';
import type { IntakeFlowStep } from '#fitness-plan/base';
import type { BenchmarkDates } from '#fitness-plan/data';
import type {
  BenchmarkTypeEnumV2,
  OutcomeGoalTypeEnum,
  PlanDifficultyLevelEnum,
} from '#fitness-plan/service';
import { createLogger } from '#platform/utilities';

import type { IntakeFlowStepInput } from './getNextIntakeFlowStep';
import type { ScanType } from './pages/PromoPage';

export const PfpIntakeLog = createLogger('PfpIntake');

export interface QuestionnaireInfo {
  questionnaireID: string;
  questionnaireVersion: string;
}

interface Selection {
  difficultyLevel: PlanDifficultyLevelEnum;
  workoutsPerWeek: number;
  /** The longest workout, in minutes. */
  maxWorkoutsLength: number;
  programDurationInWeeks: number;
}

/** What somebody has chosen on the workout frequency picker. */
export type DadeFrequencySelection =
  | (Selection & { isGeneric: true })
  | (Selection & {
      isGeneric: false;
      target: ProgramProjection;
      assessmentType: BenchmarkTypeEnumV2;
      /** The measurement that the plan starts from. */
      initialMetricId: string;
      initialMetricValue: number;
      modelVersion: string;
      milestones: readonly { daysSinceStartOfPlan: number; projection: ProgramProjection }[];
    });

/** What the frame gives each of its pages as properties. */
export interface IntakePageProps {
  isEditingPlan: boolean;
  enhancePlan: boolean;
  /** Reports the finished step. The frame adds what it knows, and shows the next page. */
  updateIntakeStep: (finished: IntakeFlowStepInput) => void;
  /** Leaves the intake, which can be continued later. */
  abortIntakeFlow: () => void;
}

/** What the intake's pages share. */
export interface IntakeFlow {
  /**
   * Restores what a restart has lost, and answers how far an earlier intake has come. Call it
   * before anything else here.
   */
  initializeContext: () => Promise<IntakeFlowStep | null>;
  /** The questionnaire that is answered in this intake. */
  questionnaireInfoRef: RefObject<QuestionnaireInfo | undefined>;
  dadeSelectionRef: RefObject<DadeFrequencySelection | undefined>;
  /** Asks for the next pages' data while the answers are still being sent. */
  lookAhead: (goal: OutcomeGoalTypeEnum) => void;
  getOrFetchBenchmarkRecommendations: () => Promise<BenchmarkDates | null | undefined>;
  /** The latest measurement that is recent enough for a new plan. */
  findRecentResult: (scanType: ScanType) => Promise<object | null>;
  /** The chosen goal, or "NO_GOAL". */
  safeGetSelectedGoal: () => OutcomeGoalTypeEnum;
}

export const IntakeFlowContext = createContext<IntakeFlow | undefined>(undefined);

/** Leads back to the questionnaire. Undefined where there is none to go back to. */
export const ChangeAnswersContext = createContext<(() => void) | undefined>(undefined);

export function useIntakeFlow(): IntakeFlow {
  const flow = useContext(IntakeFlowContext);
  if (!flow) throw new Error('This page belongs inside the intake.');
  return flow;
}
