import { expect, test } from 'vitest';

import { takeLiveWorkoutStep, type LiveWorkoutEvent, type LiveWorkoutPhase } from './steps';

function follow(...events: LiveWorkoutEvent[]) {
  let phase: LiveWorkoutPhase = 'none';
  const actions = events.flatMap((event) => {
    const step = takeLiveWorkoutStep(phase, event);
    phase = step?.to ?? phase;
    return step?.actions ?? [];
  });
  return { phase, actions };
}

test.each<[LiveWorkoutPhase, LiveWorkoutEvent[]]>([
  ['ended', ['started', 'stopped', 'lastUpdateSaved']],
  ['waiting', ['started', 'stopped', 'lastUpdateFailed']],
  ['waiting', ['started', 'paused', 'personLeft']],
  ['waiting', ['foundPaused', 'stopped', 'personLeft', 'lastUpdateFailed']],
  ['waiting', ['foundStopped']],
])('%s after %j: the record is there before the keys go', (end, events) => {
  const { phase, actions } = follow(...events);

  expect(phase).toBe(end);
  expect(actions).toContain('writeRecord');
  expect(actions.indexOf('writeRecord')).toBeLessThan(actions.indexOf('removeKeys'));
  for (const once of ['removeKeys', 'resetExerciseProfile'] as const) {
    expect(actions.filter((action) => action === once)).toHaveLength(1);
  }
  const reports = actions.filter((action) => action === 'reportEnd');
  expect(reports).toHaveLength(events.includes('foundStopped') ? 0 : 1);
  expect(actions.includes('removeRecord')).toBe(end === 'ended');
});

test('a second pause, resume or stop does nothing', () => {
  const once = follow('started', 'paused', 'resumed', 'stopped');
  const twice = follow('started', 'paused', 'paused', 'resumed', 'resumed', 'stopped', 'stopped');
  expect(twice).toEqual(once);
});
