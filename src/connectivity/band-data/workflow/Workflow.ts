export interface StepResult<Output> {
  /** The input for the next step. */
  output: Output;
  stepMetrics: Record<string, number>;
  stepMessages?: string[];
}

export interface WorkflowStep<Context, Input, Output> {
  /** The prefix of the step's metrics and messages. It must be unique within the workflow. */
  name: string;
  /** Runs the step. It changes neither of its arguments, and may throw. */
  fn(context: Context, input: Input): StepResult<Output>;
}

/** The metrics of the steps that were completed. */
export interface WorkflowMetrics {
  stepMetrics: Record<string, { timeMs: number; stepMetrics: Record<string, number> }>;
  executionOrder: string[];
  totalMessages: string[];
  /** The time of the whole workflow as "total.timeMs", and of each step as "step.timeMs". */
  totalTimes: Record<string, number>;
  /** The steps' counters, by "step.metric". */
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
  /** Runs the workflow. Never throws. */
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
