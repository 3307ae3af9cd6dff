import type { StepResult, WorkflowStep } from './workflow/Workflow';

/** What every step of an upload may read. Times are milliseconds since the epoch. */
export interface MutationWorkflowContext {
  deviceIdentifier: string;
  accessoryFirmwareVersion: string;
  mobilePlatform: string;
  mobilePlatformVersion: string;
  appVersion: string;
  lastUserInteractionTime: number | null;
  workflowInvocationTime: number;
  lastKnownRivuzeSequenceNumber: number;
  /** Until then the person has had everything deleted. 0 if never. */
  deletedUntil: number;

  /** The most data points in one quantity record. */
  maxQuantityDataPointInputs: number;
  /** This and the rest: the most records in one call. */
  maxRecordQuantityDataPointsInput: number;
  maxPutSleepBiometricEventInput: number;
  maxSleepMovementSummaryInputs: number;
  maxBatchPutSleepEventInputs: number;
  maxActivityIntensityEventInputs: number;
  maxActivityClassificationEventInputs: number;
}

export type Step<Input, Output> = WorkflowStep<MutationWorkflowContext, Input, Output>;

export function defineStep<Input, Output>(
  name: string,
  run: (input: Input, context: MutationWorkflowContext) => StepResult<Output>,
): Step<Input, Output> {
  return { name, fn: (context, input) => run(input, context) };
}

/** A step that counts nothing and has nothing to say. */
export function definePlainStep<Input, Output>(
  name: string,
  convert: (input: Input, context: MutationWorkflowContext) => Output,
): Step<Input, Output> {
  return defineStep(name, (input, context) => ({
    output: convert(input, context),
    stepMetrics: {},
  }));
}
