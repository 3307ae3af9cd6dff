/*
 * Tests the grouping of rows directly, and the pages by pressing through them on the simulated
 * phone. The phone is reset before each test, so neither events nor treatments carry over.
 */
import { screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { DateTime } from 'luxon';
import { beforeEach, expect, test } from 'vitest';

import type { DiagnosticEvent } from '#native';
import { simulatedPhone } from '#simulator/phone';
import { killApplication } from '#simulator/testing';

import { press } from '../../app.fixtures';
import { findLine, open } from '../developer.fixtures';
import { printTime, toRows } from './eventRows';

/**
 * The times carry no offset, so Luxon reads them in the local zone, the one in which the rows are
 * printed. The expected texts therefore don't depend on the machine's zone.
 */
function eventAt(time: string, fields?: Partial<DiagnosticEvent>): DiagnosticEvent {
  const epochTime = DateTime.fromISO(time).toMillis();
  return {
    eventType: 'Upload',
    result: 'success',
    durationMs: 1500,
    metadata: {},
    messages: [],
    epochTime,
    ...fields,
  };
}

beforeEach(() => simulatedPhone.reset({ onboarded: true }));

test('events stand under their local day, the newest first', () => {
  // Deliberately out of order, with the later day between two times of the earlier one: rows that
  // weren't sorted by time would come out wrong.
  const times = ['2024-12-31T13:05:09', '2025-01-01T00:30', '2024-12-31T23:59'];
  const rows = toRows(times.map((time) => eventAt(time)));

  expect(rows.map((row) => ('date' in row ? row.date : printTime(row.event)))).toEqual([
    '01/01/25',
    '12:30:00 AM',
    '12/31/24',
    '11:59:00 PM',
    '01:05:09 PM',
  ]);
});

test('an event opens in detail, and the log can be cleared', async () => {
  simulatedPhone.pipelineDiagnostics.log([
    eventAt('2025-06-12T08:00', { metadata: { Bytes: 512 } }),
  ]);
  await open('Scopex');
  await userEvent.click(await screen.findByText('Data pipeline event log'));
  await userEvent.click(await screen.findByText('Upload'));
  await findLine('Bytes: 512');

  await press('Back');
  await press('Clear');
  await screen.findByText(/^No events yet/);
  // Asks the phone itself, since an empty page alone wouldn't prove that the events are gone.
  expect(simulatedPhone.pipelineDiagnostics.events()).toEqual([]);
});

test('the lite treatment changes with the next start', async () => {
  await open('Scopex');
  await userEvent.click(await screen.findByTestId('set-reskin-treatment-ENABLED'));
  await findLine('Next: ENABLED');
  await findLine('Current: DISABLED');

  killApplication();
  await open('Scopex');
  await findLine('Current: ENABLED');
});
