/*
 * Checks when the results page opens a sheet by itself and until when answers can be edited. All
 * programs here share the fixture's instance id, so a sheet shown for one marks the results of the
 * others as viewed too.
 */
import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { startProgramsStore } from '../../programs.fixtures';
import {
  shouldShowAdherenceBottomSheet as shouldAsk,
  shouldShowCelebrationBottomSheet as shouldCelebrate,
  shouldShowEditAdherenceButton as canEdit,
} from './resultSheets';
import { createWrapper } from './rules.fixtures';

const program = (isAdhered: boolean) =>
  createWrapper({ start: '2025-06-05', states: ['ADHERED'], isAdhered });
const ended = program(true).userExperimentInstance.expectedEndTime;

beforeEach(async () => {
  await startProgramsStore();
  simulatedPhone.clock.set('2025-06-06T12:00');
});

test('the results page celebrates or asks, and each only once', async () => {
  // The outcome is compared before anything is marked as viewed, so this refusal doesn't use up
  // the celebration that follows.
  expect(await shouldAsk(program(true), 'BOOLEAN')).toBe(false);
  expect(await shouldCelebrate(program(true))).toBe(true);
  expect(await shouldCelebrate(program(true))).toBe(false);
  expect(await shouldAsk(program(false), 'BOOLEAN'), 'viewed').toBe(false);
});

test('it asks only about answers that somebody has given', async () => {
  expect(await shouldCelebrate(program(false))).toBe(false);
  expect(await shouldAsk(program(false), 'QUANTITY')).toBe(false);
  expect(await shouldAsk(program(false), 'BOOLEAN')).toBe(true);
});

// The program has one day and ends at midnight on 6 June in Berlin. Seven days later is midnight
// on 13 June, so the two times lie a minute either side of the limit.
test('seven days after the program’s end, also in an application that runs on, it does neither', async () => {
  simulatedPhone.clock.set('2025-06-12T23:59');
  expect(canEdit('BOOLEAN', ended)).toBe(true);
  simulatedPhone.clock.set('2025-06-13T00:01');
  expect(canEdit('BOOLEAN', ended)).toBe(false);
  expect(await shouldCelebrate(program(true))).toBe(false);
  expect(await shouldAsk(program(false), 'BOOLEAN')).toBe(false);
});
