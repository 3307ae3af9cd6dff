/*
 * Checks how activity points become goals, and how the hooks for a finished workout turn stored
 * scores into points. The source from the fixtures is started first and given answers by key: a
 * workout's id or a week such as 2025-W24. The hooks then read those answers through the hub, so a
 * change of answer shows in the same rendered hook.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';

import { available, startWithActivitySource, withScore } from '../hub/hub.fixtures';
import {
  DEFAULT_HAS_OMIT_FEATURE_STATUS as OMIT,
  DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS as UNAVAILABLE,
  getGoalFromPoints,
  getLastGoalFromPoints,
  useActivityCurrentWeekPts,
  useActivityEarnedPts,
} from '../index';

// A goal counts as reached at exactly its own number: 149 still works towards 150, while 150 has
// reached it and works towards 300. A negative total has reached 0.
test.each([
  [-4, 0, 150],
  [149, 0, 150],
  [150, 150, 300],
  [899, 600, 900],
  [900, 900, 900],
  [2000, 900, 900],
])('%i points have reached %i and work towards %i', (points, reached, next) => {
  expect([getLastGoalFromPoints(points), getGoalFromPoints(points)]).toEqual([reached, next]);
});

// Missing scores are left out of the sum, so 20 alone stays 20. A score of 0 is a result and gives
// 0; only when no score is there is the answer null.
test.each([
  [available(1), available(20), available(30), 51],
  [OMIT, available(20), available(null), 20],
  [available(0), UNAVAILABLE, OMIT, 0],
  [OMIT, UNAVAILABLE, available(null), null],
])('a workout earns the scores that are there (%#)', (light, moderate, intense, data) => {
  startWithActivitySource().answer('run', {
    lightActivityScore: light,
    moderateActivityScore: moderate,
    intenseActivityScore: intense,
  });
  const { result } = renderHook(() => useActivityEarnedPts('run'));
  expect(result.current).toEqual({ type: 'Success', data });
});

test("the week's points wait for the workout's id, then follow the present week", () => {
  const source = startWithActivitySource();
  source.answer('2025-W24', withScore(210));
  const { result, rerender } = renderHook((id?: string) => useActivityCurrentWeekPts(id));
  // The week's answer is there already, but without an id the hook asks for no week.
  expect(result.current).toEqual({ type: 'Loading', data: null });

  rerender('run');
  expect(result.current).toEqual({ type: 'Success', data: { currentPoints: 210 } });
  act(() => source.answer('2025-W24', { biometrics: { ActivityScore: available(null) } }));
  expect(result.current).toEqual({ type: 'Success', data: null });
});

// The key is what each hook looks up: the second uses the id only as a sign to begin, and reads
// the week.
test.each([
  ['run', useActivityEarnedPts],
  ['2025-W24', useActivityCurrentWeekPts],
])('a failure of "%s" ends the loading', (key, usePoints) => {
  startWithActivitySource().tell(key, { type: 'Error', data: null, error: new Error('No') });
  expect(renderHook(() => usePoints('run')).result.current.type).toBe('Error');
});
