import type { StepResult, WorkflowStep } from './workflow/Workflow';

/** What the steps of an upload need to know. Times are milliseconds since the epoch. */
export interface MutationWorkflowContext {
  deviceIdentifier: string;
  accessoryFirmwareVersion: string;
  mobilePlatform: string;
  mobilePlatformVersion: string;
  appVersion: string;
  lastUserInteractionTime: number | null;
  workflowInvocationTime: number;
  lastKnownRivuzeSequenceNumber: number;
  /**
   * Older records aren't sent, as the person has deleted everything until then. 0 if there was no
   * deletion.
   */
  deletedUntil: number;

  /** The maximum of data points in one quantity record. */
  maxQuantityDataPointInputs: number;
  /** This and the next ones are the maximum of records in one call. */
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

/** Defines a step without counters and messages. */
export function definePlainStep<Input, Output>(
  name: string,
  convert: (input: Input, context: MutationWorkflowContext) => Output,
): Step<Input, Output> {
  return defineStep(name, (input, context) => ({
    output: convert(input, context),
    stepMetrics: {},
  }));
}
