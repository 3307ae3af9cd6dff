import * as v from 'valibot';

import { describeError } from '#platform/utilities';

import type { StepResult, Workflow, WorkflowMetrics, WorkflowStep as Step } from './Workflow';

const WithStack = v.object({ stack: v.string() });

function foldMetrics(
  stepMetrics: WorkflowMetrics['stepMetrics'],
  totalMessages: string[],
  startedAt: number,
): WorkflowMetrics {
  const times: Record<string, number> = {};
  const totalMetrics: Record<string, number> = {};
  for (const [name, step] of Object.entries(stepMetrics)) {
    times[`${name}.timeMs`] = step.timeMs;
    for (const [metric, value] of Object.entries(step.stepMetrics)) {
      totalMetrics[`${name}.${metric}`] = value;
    }
  }

  return {
    stepMetrics,
    executionOrder: Object.keys(stepMetrics),
    totalMessages,
    totalMetrics,
    totalTimes: { 'total.timeMs': Date.now() - startedAt, ...times },
  };
}

/**
 * Passes a value through the steps, and collects their times, counters and messages. There is an
 * overload for each number of steps, so that steps which don't fit together won't compile.
 */
export function createWorkflow<Context, A, B, C>(
  steps: [Step<Context, A, B>, Step<Context, B, C>],
): Workflow<Context, A, C>;
export function createWorkflow<Context, A, B, C, D>(
  steps: [Step<Context, A, B>, Step<Context, B, C>, Step<Context, C, D>],
): Workflow<Context, A, D>;
export function createWorkflow<Context, A, B, C, D, E, F, G>(
  steps: [
    Step<Context, A, B>,
    Step<Context, B, C>,
    Step<Context, C, D>,
    Step<Context, D, E>,
    Step<Context, E, F>,
    Step<Context, F, G>,
  ],
): Workflow<Context, A, G>;
export function createWorkflow<Context, A>(steps: Step<Context, A, A>[]): Workflow<Context, A, A>;
export function createWorkflow(
  steps: Step<unknown, unknown, unknown>[],
): Workflow<unknown, unknown, unknown> {
  return {
    execute(context, input) {
      const startedAt = Date.now();
      const stepResults: Record<string, StepResult<unknown>> = {};
      const stepMetrics: WorkflowMetrics['stepMetrics'] = {};
      const messages: string[] = [];
      let output = input;

      try {
        for (const { name, fn } of steps) {
          const stepStartedAt = Date.now();
          const result = fn(context, output);
          const timeMs = Date.now() - stepStartedAt;

          for (const message of result.stepMessages ?? []) messages.push(`${name}: ${message}`);
          stepResults[name] = result;
          stepMetrics[name] = { timeMs, stepMetrics: result.stepMetrics };
          output = result.output;
        }
      } catch (error) {
        const stack = v.is(WithStack, error) ? error.stack : '';
        messages.push(`${describeError(error)}: ${stack}`);
        const metrics = foldMetrics(stepMetrics, messages, startedAt);
        return { type: 'failure', context, input, metrics, error, stack };
      }

      const metrics = foldMetrics(stepMetrics, messages, startedAt);
      return { type: 'success', context, input, metrics, output, stepResults };
    },
  };
}
