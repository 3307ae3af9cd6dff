import { act, fireEvent, render, screen } from '@testing-library/react';
import { DateTime } from 'luxon';
import * as v from 'valibot';
import { beforeEach, expect, test, vi } from 'vitest';

import { interimExtractFeatureAttributeValueOrNull as valueOf } from '#biometrics/data';
import { OrvelBandDeviceType, OrvelSolvyDeviceType } from '#connectivity/accessory';
import { Authentication } from '#platform/authentication';
import { createRelativeTimeDay, createRelativeTimeWeek } from '#platform/relative-time';
import { ONE_HOUR_MS } from '#platform/utilities';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { toastApi } from '#ui/toasts';

import { forgetProcessing, updateSleepAfterSync } from '../data/processing';
import { sleepSummaries, useSleepSummary } from '../data/summary';
import { resetWithTreatments } from '../data/summary/summary.fixtures';
import { SleepLandingRecalculationError } from '../landing/parts/education';
import { EditableSleepRow } from './index';

const { appState, build, experiments, metrics, network } = simulatedPhone;
const service = simulatedCloud.service('healthData');

const MONDAY = '2025-06-09';
const RECORDED = '22:50-07:01, in the week 8.2 h';
const CHOSEN = '23:00-06:51, in the week 7.8 h';
const SAVED = 'sleep_landing_edit_session_sleep_save_success_toast';

const Request = v.object({ operationName: v.string(), variables: v.unknown() });

const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
const isOffered = (name: string) => screen.queryByRole('button', { name }) !== null;
const toasts = () => toastApi.get().toast.map(({ toastID }) => toastID);
const times = () => screen.getByRole('status').textContent;

/** The variables of all changes that were sent. */
const sent = () =>
  service
    .requests()
    .map(({ body }) => v.parse(Request, JSON.parse(body)))
    .filter(({ operationName }) => operationName.startsWith('Manual'))
    .map(({ variables }) => variables);

interface NightProps {
  date?: string;
  /** The device that has recorded the night, in place of the real one. */
  deviceTypeId?: string;
}

/** Shows a day as the landing page does. */
function Night({ date = MONDAY, deviceTypeId }: NightProps) {
  const day = DateTime.fromISO(date);
  const relativeTime = createRelativeTimeDay(day);
  const data = useSleepSummary(relativeTime).summary?.data;
  const week = useSleepSummary(createRelativeTimeWeek(day)).summary?.data.graphData;

  const intervals = data?.sleepArchitecture?.intervals ?? [];
  const ends = [intervals.at(0)?.startTime, intervals.at(-1)?.endTime];
  const inBed = valueOf(week?.InBedDurationDataPoints)?.find(({ startTime }) => startTime === date);
  const hours = ((inBed?.value ?? 0) / ONE_HOUR_MS).toFixed(1);
  return (
    <>
      <output>
        {ends.map((time) => DateTime.fromISO(time ?? '').toFormat('T')).join('-')}, in the week{' '}
        {hours} h
      </output>
      <EditableSleepRow
        relativeTime={relativeTime}
        sleepArchitecture={data?.sleepArchitecture ?? null}
        editSleepInfo={data?.editInfo}
        sourceAttributes={deviceTypeId ? { type: 'Device', deviceTypeId } : data?.sourceAttributes}
      />
    </>
  );
}

async function open(props: NightProps = {}) {
  const view = render(<Night {...props} />);
  await pass(1000);
  return view;
}

async function openEditor() {
  const view = await open();
  press('Correct times');
  await pass(500);
  return view;
}

const handle = (side: 'Start' | 'End') =>
  screen.getByRole('button', { name: new RegExp(`^${side} of sleep`) });

/** Each key press moves a handle by five minutes. */
function chooseTimes() {
  for (let step = 0; step < 2; step++) {
    fireEvent.keyDown(handle('Start'), { key: 'ArrowRight' });
    fireEvent.keyDown(handle('End'), { key: 'ArrowLeft' });
  }
}

const CHANGE = {
  canonicalDay: MONDAY,
  userAnnotatedStartTime: '2025-06-08T21:00:00.000Z',
  userAnnotatedEndTime: '2025-06-09T04:51:00.000Z',
};

beforeEach(async () => {
  vi.useFakeTimers();
  resetWithTreatments();
  await sleepSummaries.forget();
  await forgetProcessing();
  while (toasts().length > 0) toastApi.pop();
});

test('a night of four days ago gets its new times, also in its week, and its old ones back', async () => {
  await openEditor();
  expect(times()).toBe(RECORDED);
  chooseTimes();
  press('Save');
  press('Save');
  await pass(1000);
  expect([sent(), toasts(), isOffered('Save')]).toEqual([[CHANGE], [SAVED], false]);

  // A sync after a pull takes over following the night.
  await updateSleepAfterSync({ traceId: 'pull', syncStartTime: Date.now() });
  await pass(1000);
  expect(isOffered('Correct times')).toBe(false);
  await pass(15_000);
  expect(times()).toBe(CHOSEN);

  press('Go back to the recorded times');
  await pass(15_000);
  expect(times()).toBe(RECORDED);
  screen.getByText('Back to the recorded times');
  expect([isOffered('Go back to the recorded times'), isOffered('Correct times')]).toEqual([
    false,
    true,
  ]);
  expect(
    ['editInvocation', 'revertInvocation'].map((name) => metrics.values(name, 'Count')),
  ).toEqual([[1], [1]]);
});

const OFFLINE = "We couldn't connect";
const BROKEN = "That didn't work";

test.each([
  ['is refused', () => service.refuse(503), 1000, BROKEN, RECORDED],
  ['gets no answer', () => service.silence(), 31_000, BROKEN, RECORDED],
  ['is stored, but its answer gets lost', () => service.loseAnswer(1), 1000, BROKEN, CHOSEN],
  ['finds no network', () => network.goOffline(), 1000, OFFLINE, RECORDED],
  [
    'fails in the background',
    () => {
      service.refuse(503);
      appState.set('background');
    },
    1000,
    OFFLINE,
    RECORDED,
  ],
])(
  'a change that %s says so, and "Try again" sends the same',
  async (_, fail, ms, title, after) => {
    await openEditor();
    chooseTimes();
    fail();
    press('Save');
    await pass(ms);
    screen.getByText(title);
    expect(toasts()).toEqual([]);

    service.recover();
    network.goOnline();
    appState.set('active');
    await pass(15_000);
    expect(times()).toBe(after);
    press('Try again');
    await pass(15_000);
    expect([times(), toasts()]).toEqual([CHOSEN, [SAVED]]);
    expect(sent().at(-1)).toEqual(CHANGE);
  },
);

test('what fails at once is told by the card alone, until the times are saved well', async () => {
  const isTold = () => screen.queryByRole('alert') !== null;
  simulatedHealthData.setSleepComputing({ takesMs: 0, editOutcome: 'InvalidInput' });
  await openEditor();
  render(<SleepLandingRecalculationError />);
  chooseTimes();
  press('Save');
  await pass(5000);
  expect([isTold(), toasts()]).toEqual([true, [SAVED]]);
  await updateSleepAfterSync({ traceId: 'pull', syncStartTime: Date.now() });
  await pass(5000);
  expect(isTold()).toBe(true);

  simulatedHealthData.setSleepComputing({ editOutcome: 'Success' });
  press('Correct times');
  await pass(500);
  chooseTimes();
  press('Save');
  await pass(5000);
  expect([isTold(), times()]).toEqual([false, CHOSEN]);

  simulatedHealthData.setSleepComputing({ editOutcome: 'InternalError' });
  press('Go back to the recorded times');
  await pass(5000);
  press('Dismiss');
  expect(isTold()).toBe(false);
});

test('the editor stays with its night when the page moves on', async () => {
  const { rerender } = await openEditor();
  chooseTimes();
  rerender(<Night date="2025-06-10" />);
  await pass(1000);
  press('Save');
  await pass(1000);
  expect(sent()).toEqual([CHANGE]);
});

test('what the person thinks of the night is sent if they say it, and a short one is warned of', async () => {
  await openEditor();
  expect(screen.queryByText(/3 hours or less/)).toBeNull();
  fireEvent.mouseDown(handle('Start'), { clientX: 0, buttons: 1 });
  fireEvent.mouseMove(handle('Start'), { clientX: 1000, buttons: 1 });
  fireEvent.mouseUp(handle('Start'));
  screen.getByText(/3 hours or less/);

  const answer = (question: string, value: string) =>
    fireEvent.change(screen.getByRole('combobox', { name: question }), { target: { value } });
  answer('How well did you sleep?', 'Undefined');
  answer('Do the times awake match what you remember?', 'Accurate');
  answer('Do the times awake match what you remember?', '');
  press('Save');
  await pass(1000);
  expect(sent()).toMatchObject([{ perceivedSleepQuality: 'Undefined' }]);
  expect(sent()[0]).not.toHaveProperty('disturbanceRecall');
});

test('who has the application from a store is asked nothing', async () => {
  build.setType('store');
  await openEditor();
  expect(screen.queryAllByRole('combobox')).toEqual([]);
});

test.each([
  [OrvelBandDeviceType, 'C', true],
  [OrvelSolvyDeviceType, 'C', false],
  [OrvelSolvyDeviceType, 'T1', true],
])('a night of the device %s under "%s" can be corrected: %s', async (deviceTypeId, arm, can) => {
  experiments.setTreatment('SLEEP_RIVUZE_577423', arm);
  await open({ deviceTypeId });
  expect(isOffered('Correct times')).toBe(can);
});

test("a change that is under way when the person changes leaves the next one's nights alone", async () => {
  addPerson('maya', { id: 'person-ada', name: 'Ada', welvixEnrollmentStatus: 'ENROLLED' });
  await openEditor();
  service.delay(2000);
  press('Save');
  await pass(1000);
  await act(() => Authentication.setCurrentPersonId('person-ada'));
  await pass(5000);
  expect([toasts(), screen.queryByText(BROKEN), isOffered('Save')]).toEqual([[], null, false]);
  const questions = service.requests().filter(({ body }) => body.includes('SleepProcessingQuery'));
  expect(questions).toEqual([]);
});
