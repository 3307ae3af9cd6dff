/*
 * Renders the summary hook against a simulated phone and health service, and checks which figures
 * it keeps, drops and asks for. `show` waits until a period has loaded, so tests that use it start
 * from known figures. `override` changes the developers' overrides through a second rendered hook,
 * which works because overrides are shared between hooks. Loaded figures are shared as well, so
 * they are forgotten before each test.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { beforeEach, expect, onTestFinished, test } from 'vitest';

import { Authentication } from '#platform/authentication';
import type { RelativeTime } from '#platform/relative-time';
import { simulatedHealthData } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { day, load, patiently, periodsAsked, service, THIS_WEEK, TODAY } from './data.fixtures';
import {
  forgetActivityFigures,
  shouldHideBiometric,
  useActivitySummary,
  useDebugOverrideActivityBiometrics,
  useDebugOverrideWeeklyActivityScoreGoals,
  type BiometricsOverride,
  type WeeklyGoalOverride,
} from './index';

async function show(period: RelativeTime) {
  // The spread makes a new period object at each render, as callers do that build their period
  // while rendering. Figures must therefore be found by what the period says and not by object
  // identity.
  const page = renderHook((shown) => useActivitySummary({ ...shown }), { initialProps: period });
  await waitFor(() => expect(page.result.current.state).toBe('Success'));
  return page;
}

function override(biometrics: BiometricsOverride, goal: WeeklyGoalOverride) {
  const controls = renderHook(() => ({
    ...useDebugOverrideActivityBiometrics(),
    ...useDebugOverrideWeeklyActivityScoreGoals(),
  })).result.current;
  // Both overrides change within one `act`, so the watching hook has rendered them when this
  // returns.
  const set = (one: BiometricsOverride, other: WeeklyGoalOverride) =>
    act(() => {
      controls.setBiometricsOverride(one);
      controls.setGoalOverride(other);
    });
  set(biometrics, goal);
  // This also runs after a failed test, so the next case starts without overrides.
  onTestFinished(() => set({ type: 'NoOverrides' }, { type: 'NoOverrides' }));
}

beforeEach(async () => {
  simulatedPhone.reset({ paired: true });
  await forgetActivityFigures();
});

test('a page keeps its figures while they load again and when that fails, also past midnight', async () => {
  const { result } = await show(TODAY);
  const { summary } = result.current;
  // `TODAY` is 2025-06-13, so the refresh now happens a day after the period that the page shows.
  simulatedPhone.clock.set('2025-06-14T00:01');
  service.refuse(503);

  await act(() => patiently(result.current.refresh));
  expect(result.current).toMatchObject({ state: 'Error', error: expect.any(Error) });
  // `toBe` asks for the very same object, so an equal copy would fail.
  expect(result.current.summary).toBe(summary);
});

test("another period never shows the last one's figures, and one that was seen is there at once", async () => {
  const { result, rerender } = await show(TODAY);
  const { summary } = result.current;

  rerender(day('2025-06-12'));
  // Nothing is awaited after the render, so even a brief show of the old day's figures would fail.
  expect(result.current).toMatchObject({ summary: null, state: 'Loading' });
  await waitFor(() => expect(result.current.state).toBe('Success'));

  rerender(TODAY);
  expect(result.current.summary).toBe(summary);
  // Three views led to two requests, as the return to `TODAY` used what was kept.
  expect(periodsAsked()).toEqual(['2025-06-13', '2025-06-12']);
});

test('a tile only watches', async () => {
  const { result } = renderHook(() => useActivitySummary(TODAY, false));
  const summary = await act(() => load(TODAY));

  expect(result.current.summary).toBe(summary);
  // The one request is that of `load`, so the hook itself asked for nothing.
  expect(periodsAsked()).toHaveLength(1);
});

test.each([
  ['the person changes', () => Authentication.setCurrentPersonId('person-ada')],
  ['the figures are forgotten', async () => forgetActivityFigures()],
])('a page keeps nothing when %s', async (_, change) => {
  addPerson('maya', { id: 'person-ada', name: 'Ada', welvixEnrollmentStatus: 'ENROLLED' });
  const { result } = await show(TODAY);
  // The first load needs an answer, so the service falls silent only afterwards. The new load then
  // stays in `Loading`, where the check can see it.
  service.silence();

  await act(change);
  expect(result.current).toMatchObject({ summary: null, state: 'Loading' });
});

// `hidden` is for Steps, then Calories. Steps have no value here, so `OmitNullBiometricData` hides
// them alone, while `OmitAllBiometricData` hides both. A store build ignores the overrides:
// nothing is hidden and the goal stays 150 instead of 725.
test.each([
  ['debug', 'OmitNullBiometricData', [true, false], 725],
  ['debug', 'OmitAllBiometricData', [true, true], 725],
  ['store', 'OmitAllBiometricData', [false, false], 150],
] as const)('overrides in a %s build: %s', async (build, dataTreatment, hidden, goalValue) => {
  simulatedPhone.build.setType(build);
  simulatedHealthData.setSummaryTrouble({ without: ['steps'] });
  const { result } = renderHook(() => useActivitySummary(THIS_WEEK));
  await waitFor(() => expect(result.current.state).toBe('Success'));
  const original = result.current.summary;
  // Other hooks share this summary, so overrides must work on a copy. The text from before is
  // compared at the end to prove it.
  const printed = JSON.stringify(original);

  const goal = { goalId: 'mine', goalValue: 725, remaining: 5 };
  override({ type: 'Available', dataTreatment }, { type: 'Available', goal });
  const { summary } = result.current;
  const score = summary?.biometrics.ActivityScore;

  expect([shouldHideBiometric(summary, 'Steps'), shouldHideBiometric(summary, 'Calories')]).toEqual(
    hidden,
  );
  expect(score?.featureStatus === 'Available' && score.value?.getFirstOrCustomGoal(true)).toBe(
    goalValue,
  );
  expect(JSON.stringify(original)).toBe(printed);
});
