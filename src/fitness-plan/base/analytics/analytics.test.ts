/*
 * Checks the adherence events and the intake's start and end as they arrive in the simulated
 * phone's analytics, which is reset before each test. The logger gives back no promise to await,
 * so the tests poll until the expected events are there.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { pfpAnalyticsEventLogger } from './pfpAnalyticsEventLogger';

const { analytics } = simulatedPhone;

beforeEach(() => simulatedPhone.reset());

const attributesOf = (name: string) => analytics.events(name).map(({ attributes }) => attributes);

test("a workout that counts is told, and so is the one that meets the week's goal", async () => {
  pfpAnalyticsEventLogger.logAdherenceEvent(2, 3);
  // Without a count there is nothing to compare with the goal, so this call adds just the first
  // kind of event, as 2 of 3 does.
  pfpAnalyticsEventLogger.logAdherenceEvent(undefined, 3);
  pfpAnalyticsEventLogger.logAdherenceEvent(3, 3);

  await expect
    .poll(() => attributesOf('STATUS').map(({ itemName }) => itemName))
    .toEqual([
      'successful_adherence',
      'successful_adherence',
      'successful_adherence',
      'full_plan_adherence',
    ]);
});

test('an end belongs to the latest start, and says how long it took', async () => {
  // No intake has started yet, so this end sends nothing and the four calls make three events. The
  // logger's module holds the latest start, so an intake started by an earlier test would change
  // that.
  pfpAnalyticsEventLogger.logIntakeEndEvent('SUCCESS');
  pfpAnalyticsEventLogger.logIntakeStartEvent();
  pfpAnalyticsEventLogger.logIntakeStartEvent();
  vi.setSystemTime(Date.now() + 5000);
  pfpAnalyticsEventLogger.logIntakeEndEvent('CANCELLED');

  await expect.poll(() => attributesOf('WORKFLOW')).toHaveLength(3);
  const [first, second, end] = attributesOf('WORKFLOW');
  expect(first?.workflowInstanceId).not.toBe(second?.workflowInstanceId);
  expect(end).toMatchObject({
    workflowName: 'PFP_INTAKE',
    workflowInstanceId: second?.workflowInstanceId,
    eventAction: 'CANCEL',
    outcome: 'CANCELLED',
  });
  // The time is sent as text, so it's turned into a number before the comparison.
  expect(Number(end?.workflowTime)).toBeGreaterThanOrEqual(5000);
});
