import { beforeEach, expect, test } from 'vitest';

import { Authentication } from '#platform/authentication';
import { simulatedPhone } from '#simulator/phone';

import {
  dismissBodyScanReminderForTwoWeeks,
  isBodyScanReminderDismissed,
  unsetBodyScanDismiss,
} from '.';
import { startPlanStore, THEO } from '../plan.fixtures';

beforeEach(() => startPlanStore());

test('who doesn’t want a body scan is left alone for two weeks, and nobody else is', async () => {
  expect(await isBodyScanReminderDismissed()).toBe(false);
  await dismissBodyScanReminderForTwoWeeks();
  simulatedPhone.clock.set('2025-06-27T14:59');
  expect(await isBodyScanReminderDismissed()).toBe(true);
  simulatedPhone.clock.set('2025-06-27T15:01');
  expect(await isBodyScanReminderDismissed()).toBe(false);

  await dismissBodyScanReminderForTwoWeeks();
  await unsetBodyScanDismiss();
  expect(await isBodyScanReminderDismissed()).toBe(false);
  await dismissBodyScanReminderForTwoWeeks();
  await Authentication.setCurrentPersonId(THEO);
  expect(await isBodyScanReminderDismissed()).toBe(false);
});
