export interface StepResult<Output> {
  /** The next step's input. */
  output: Output;
  stepMetrics: Record<string, number>;
  stepMessages?: string[];
}

export interface WorkflowStep<Context, Input, Output> {
  /** Stands before the step's metrics and messages, so no two of a workflow have the same. */
  name: string;
  /** Changes neither of its arguments. It may throw. */
  fn(context: Context, input: Input): StepResult<Output>;
}

/** Of the steps that were completed. */
export interface WorkflowMetrics {
  stepMetrics: Record<string, { timeMs: number; stepMetrics: Record<string, number> }>;
  executionOrder: string[];
  totalMessages: string[];
  /** "total.timeMs", then "step.timeMs" for each step. */
  totalTimes: Record<string, number>;
  /** By "step.metric". */
  totalMetrics: Record<string, number>;
}

interface Run<Context, Input> {
  context: Context;
  input: Input;
  metrics: WorkflowMetrics;
}

export type WorkflowResult<Context, Input, Output> = Run<Context, Input> &
  (
    | { type: 'success'; output: Output; stepResults: Record<string, StepResult<unknown>> }
    | { type: 'failure'; error: unknown; stack: string }
  );

export interface Workflow<Context, Input, Output> {
  /** Never throws. */
  execute(context: Context, input: Input): WorkflowResult<Context, Input, Output>;
}

export function isSuccess<Result extends { type: string }>(
  result: Result | undefined,
): result is Result & { type: 'success' } {
  return result?.type === 'success';
}

export function isFailure<Result extends { type: string }>(
  result: Result | undefined,
): result is Result & { type: 'failure' } {
  return result?.type === 'failure';
}
