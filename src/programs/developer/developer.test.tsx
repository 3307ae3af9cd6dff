/*
 * Runs the debug page against a simulated phone and service. The tests that draw it open a section
 * by pressing its name, then press the buttons inside; the last one checks sample data without
 * drawing. Each test starts from a fresh call to start the store, with a paired band.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { Alert } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPrograms } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { myLabsManifest } from '../manifest';
import { MAYA, startProgramsStore } from '../programs.fixtures';
import { getTestUserExperimentWrapperForWeeks } from './samples/userExperiments';

const { band, video } = simulatedPhone;

/**
 * The tests go from the debug page to others, such as MyLabsWorkoutDetailPage, so both sets of
 * pages are registered.
 */
const open = () =>
  renderPages(
    { ...myLabsManifest.pages, ...myLabsManifest.debugPages },
    'LabsDebugPage',
    undefined,
    { keepsStore: true },
  );
/**
 * Waits for the button to appear, so that presses can follow each other while pages are still
 * being drawn.
 */
const press = async (name: string | RegExp) =>
  fireEvent.click(await screen.findByRole('button', { name }));
/**
 * Gives an empty list before the first event instead of throwing.
 */
const events = () => screen.queryAllByTestId('plan-event').map(({ textContent }) => textContent);

beforeEach(async () => {
  await startProgramsStore();
  // The service accepts no workout without a band.
  band.pair();
});

test("a plan's card hears once how its workout went", async () => {
  const { pageInFront } = await open();
  await press('Navigation');
  const openWorkout = async () => {
    await press("Open a workout from a plan's card");
    await press('Get started');
    await waitFor(() => expect(video.players()).toMatchObject([{ status: 'playing' }]));
  };

  // The first workout is left early. Back has to be confirmed and leads to the workout's page; the
  // second back leaves that page too, and then one cancel is expected.
  await openWorkout();
  simulatedPhone.systemBack.press();
  await press(/^leave workout$/i);
  await waitFor(() => expect(pageInFront().name).toBe('MyLabsWorkoutDetailPage'));
  simulatedPhone.systemBack.press();
  await waitFor(() => expect(events()).toEqual(['onWorkoutCancel']));

  // The second workout is played to its end. The slice skips the earlier cancel, and comparing the
  // whole rest makes a repeated event fail the test.
  await openWorkout();
  video.finish();
  await waitFor(() =>
    expect(events().slice(1)).toEqual([
      'onWorkoutComplete',
      expect.stringMatching(/^onWorkoutDetailsAvailable: .+, adhered$/),
    ]),
  );
});

test('what a service answers is shown, and why it fails', async () => {
  const alert = vi.spyOn(Alert, 'alert').mockImplementation(() => {});
  simulatedPrograms.start(MAYA, 'program-take-the-stairs');
  await open();
  await press('Network calls');
  await press('get ACTIVE user experiments');
  // Reads the alert's second argument, its message. Before the first alert this is undefined, so
  // the check fails and is tried again.
  const shown = (text: string) => waitFor(() => expect(alert.mock.lastCall?.[1]).toContain(text));
  await shown('program-take-the-stairs');

  await press('Data management');
  await press('Set first sync one year ago');
  await press('Get first sync');
  // The sync date is set and then read back, so the message must hold last year's number.
  await shown(String(new Date().getFullYear() - 1));
});

test('each sheet and widget is drawn with samples', async () => {
  await open();
  await press('Components');
  for (const button of await screen.findAllByRole('button', { name: /\[-\]$/ })) {
    // The first click must turn [-] into [+], and the second undoes it before the next button's
    // turn.
    fireEvent.click(button);
    await waitFor(() => expect(button.textContent).toMatch(/\[\+\]$/));
    fireEvent.click(button);
  }
  // A sample may log an error without failing a click, so the log is checked after all of them.
  expect(simulatedPhone.log.messages({ level: 'error' })).toEqual([]);
});

test('the sample program has a segment for each week, and each day once', () => {
  // Date.UTC counts months from 0, so the 5 below means June.
  const week = Array.from({ length: 7 }, () => 'ADHERED' as const);
  const { adherence } = getTestUserExperimentWrapperForWeeks({
    startTimeMillis: Date.UTC(2025, 5, 2, 12),
    lengthWeeks: 2,
    outcomes: [week, week],
  });
  // Two weeks give segments '0' and '1' and 2 × 7 = 14 days, from day0 to day13. Comparing the
  // whole lists also catches a day that's doubled or out of order.
  expect(adherence?.segments.map(({ segmentId }) => segmentId)).toEqual(['0', '1']);
  const days = adherence?.segments.flatMap((segment) => segment.days.map(({ dayId }) => dayId));
  expect(days).toEqual(Array.from({ length: 14 }, (_, day) => `day${day}`));
});
