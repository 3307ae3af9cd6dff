import { expect, test, vi } from 'vitest';

import { createWorkflow } from './createWorkflow';
import type { WorkflowStep } from './Workflow';

type Step = WorkflowStep<{ by: number }, number, number>;

const add = (name: string): Step => ({
  name,
  fn({ by }, input) {
    vi.advanceTimersByTime(by);
    return { output: input + by, stepMetrics: { A: input, B: 2 }, stepMessages: ['x', 'y'] };
  },
});

test('a value passes the steps in order, and what they tell is gathered under their names', () => {
  vi.useFakeTimers();
  const result = createWorkflow([add('s'), add('t')]).execute({ by: 5 }, 1);

  expect(result).toMatchObject({ type: 'success', output: 11, stepResults: { s: { output: 6 } } });
  expect(result.metrics).toMatchObject({
    executionOrder: ['s', 't'],
    totalMessages: ['s: x', 's: y', 't: x', 't: y'],
    totalMetrics: { 's.A': 1, 's.B': 2, 't.A': 6, 't.B': 2 },
    totalTimes: { 'total.timeMs': 10, 's.timeMs': 5, 't.timeMs': 5 },
  });
});

test.each([
  [Object.assign(new Error('No'), { stack: 'here' }), 'Error: No: here', 'here'],
  [null, 'null: ', ''],
  [undefined, 'undefined: ', ''],
])('a step that throws %s ends the run, which tells how far it came', (error, message, stack) => {
  vi.useFakeTimers();
  const throwing: Step = {
    name: 't',
    fn() {
      throw error;
    },
  };
  const result = createWorkflow([add('s'), throwing, add('u')]).execute({ by: 1 }, 1);

  expect(result).toMatchObject({ type: 'failure', error, stack });
  expect(result.metrics.executionOrder).toEqual(['s']);
  expect(result.metrics.totalMessages).toEqual(['s: x', 's: y', message]);
});
