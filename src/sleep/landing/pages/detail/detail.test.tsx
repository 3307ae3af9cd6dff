import { fireEvent, renderHook, screen, waitFor } from '@testing-library/react';
import { DateTime } from 'luxon';
import { beforeEach, expect, test } from 'vitest';

import { createTimeWindow } from '#platform/relative-time';
import { ONE_MINUTE_MS } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { EMPTY_SLEEP_GRAPH_DATA, type SleepSummarySchema } from '../../../data/summary';
import { available, toBiometric } from '../../../data/summary/schema/values';
import {
  dayWith,
  monthWith,
  resetWithTreatments,
  weekWith,
} from '../../../data/summary/summary.fixtures';
import { sleepDomainManifest } from '../../../manifest';
import type { SleepDetailBiometric } from '../../figures';
import { getBiometricDetailsGranularitySchema } from '../../graphs';
import { createValueSection } from './createValueSection';
import { useCanShowBiometricDetailPage } from './useCanShowBiometricDetailPage';

const DATE = '2025-06-13';
const FIGURES = {
  SleepScore: 84,
  SleepDuration: 400 * ONE_MINUTE_MS,
  DeepSleepDuration: 80 * ONE_MINUTE_MS,
  DeepSleepPercentage: 20,
  SleepEfficiency: 91,
  RoomHumidity: 45,
};
const DAY = dayWith(DATE, FIGURES);
const WEEK = weekWith(DATE, FIGURES, {
  graphData: {
    ...EMPTY_SLEEP_GRAPH_DATA,
    SleepEfficiencyDataPoints: available([{ startTime: DATE, value: 86.7 }]),
    SkinTemperatureDataPoints: available([{ startTime: DATE, value: 1 }]),
  },
});
const MONTH = monthWith(DATE, FIGURES, { highestSleepTemperature: toBiometric(0.5) });

const open = (page: string, params?: object) =>
  renderPages({ ...sleepDomainManifest.pages, ...sleepDomainManifest.debugPages }, page, params, {
    slices: { sleepDomain: sleepDomainManifest },
  });

const openDetails = (biometric: SleepDetailBiometric, initialTimeGranularity: string) =>
  open('SleepBiometricDetailPage', {
    biometric,
    initialReferenceTime: `${DATE}T10:00`,
    initialTimeGranularity,
    timeZone: 'Europe/Berlin',
  });

beforeEach(() => resetWithTreatments());

test.each<[SleepDetailBiometric, SleepSummarySchema, string]>([
  ['timeAsleep', DAY, '6 hours and 40 minutes'],
  ['timeAsleep', WEEK, '6 hours and 40 minutes average'],
  ['deepSleep', DAY, '1 hour and 20 minutes 20 %'],
  ['sleepEfficiency', DAY, '86 %'],
  ['score', DAY, '84 pts'],
  ['skinTemperature', DAY, '+1.8 °F above usual'],
  ['skinTemperature', MONTH, '+0.9 °F above usual highest'],
  ['roomHumidity', DAY, '45 %'],
  ['awakenings', WEEK, 'No data'],
])('%s of $1.type reads "%3$s"', (biometric, summary, label) => {
  const timeWindow = createTimeWindow(summary.type, DateTime.fromISO(DATE));
  const entry = getBiometricDetailsGranularitySchema(biometric, summary.type);
  const around = summary.type === 'D' ? WEEK : summary;

  const section = createValueSection(biometric, entry, { timeWindow, summary, around });
  expect(section?.valueSectionAccessibilityLabel).toBe(label);
});

test("a day's score stands among those of its week, and comes when the week does", async () => {
  simulatedPhone.steps.refuse('SleepSummaryWeekQuery');
  await openDetails('score', 'D');
  const tryAgain = await screen.findByRole('button', { name: 'Try again' });
  expect(screen.queryByLabelText('82 pts')).toBeNull();

  simulatedPhone.steps.recover('SleepSummaryWeekQuery');
  fireEvent.click(tryAgain);
  await screen.findByLabelText(/^Graph. Monday: /);
  screen.getByLabelText('82 pts');
});

test('a year opens its month', async () => {
  await openDetails('timeAsleep', 'Y');
  await screen.findByText(/this month/i);
});

test.each([
  ['T1', true],
  ['C', false],
])('with the experiment at %s, the page of the room is there: %s', async (treatment, isThere) => {
  simulatedPhone.experiments.setTreatment('SLEEP_RIVUZE_427733', treatment);
  const { result } = renderHook(() => ({
    room: useCanShowBiometricDetailPage('roomTemperature'),
    score: useCanShowBiometricDetailPage('score'),
  }));
  await waitFor(() => expect(result.current).toEqual({ room: isThere, score: true }));
});

test('a developer sees the event of a new night', async () => {
  await open('SleepEventsDebugPage');
  fireEvent.click(screen.getByRole('button', { name: 'todaySleepSummaryRefreshed' }));
  await screen.findByText('Received Event: todaySleepSummaryRefreshed');
  screen.getByText(/eventData: .*"isLastModifiedTimeModified":true/);
});
