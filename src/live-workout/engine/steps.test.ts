import { expect, test } from 'vitest';

import { takeLiveWorkoutStep, type LiveWorkoutEvent } from './steps';

function follow(...events: LiveWorkoutEvent[]) {
  let phase: Parameters<typeof takeLiveWorkoutStep>[0] = 'none';
  const actions = events.flatMap((event) => {
    const step = takeLiveWorkoutStep(phase, event);
    phase = step.to;
    return step.actions;
  });
  return { phase, actions };
}

test.each<LiveWorkoutEvent[][]>([
  [['started', 'stopped', 'lastUpdateSaved']],
  [['started', 'stopped', 'lastUpdateFailed', 'recordSettled']],
  [['started', 'paused', 'personLeft', 'recordSettled']],
  [['foundRunning', 'personLeft', 'recordSettled']],
  [['foundPaused', 'stopped', 'personLeft', 'recordSettled']],
  [['foundStopped', 'recordSettled']],
])('%j: the record is there before the keys go, and leaves nothing behind', (events) => {
  const { phase, actions } = follow(...events);

  expect(phase).toBe('ended');
  expect(actions.indexOf('writeRecord')).toBeLessThan(actions.indexOf('removeKeys'));
  for (const last of ['removeRecord', 'removeKeys', 'resetExerciseProfile'] as const) {
    expect(actions.filter((action) => action === last)).toHaveLength(1);
  }
});

test('a second pause, resume or stop does nothing', () => {
  const once = follow('started', 'paused', 'resumed', 'stopped');
  const twice = follow('started', 'paused', 'paused', 'resumed', 'resumed', 'stopped', 'stopped');
  expect(twice).toEqual(once);
});
