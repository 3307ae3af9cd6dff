import * as v from 'valibot';
import { beforeEach, expect, test } from 'vitest';

import { dispatch, getActionCreators } from '#core/store';
import { Authentication } from '#platform/authentication';
import { getLabDomain } from '#programs/base';
import { simulatedPhone } from '#simulator/phone';

import {
  deleteExperimentAdherenceReminderSettings,
  didViewResult,
  loadReminderSettings,
  setExperimentAdherenceReminderSettings,
  updateResultsViewed,
} from '.';
import { MAYA, startProgramsStore, THEO } from '../../programs.fixtures';
import { getCacheValue, setLabStateCache } from './stateCache';

const { storage } = simulatedPhone;

const at = (reminderHour: number) => ({
  adherenceReminderEnabled: true,
  reminderHour,
  reminderMinute: 0,
});
const settings = () => getLabDomain().adherenceReminderSettings;

beforeEach(startProgramsStore);

test('a reminder that is set before the others were read leaves them as they are', async () => {
  await setExperimentAdherenceReminderSettings('walks', at(8));
  dispatch(getActionCreators().clearLabDomainState());

  await Promise.all([
    setExperimentAdherenceReminderSettings('water', at(9)),
    setExperimentAdherenceReminderSettings('stairs', at(10)),
    deleteExperimentAdherenceReminderSettings('water'),
  ]);
  dispatch(getActionCreators().clearLabDomainState());
  await loadReminderSettings();
  expect(settings()).toEqual({ walks: at(8), stairs: at(10) });
});

test('a reminder that can’t be read back leaves the others as they are', async () => {
  await setExperimentAdherenceReminderSettings('walks', at(8));
  await setExperimentAdherenceReminderSettings('water', at(NaN));
  await loadReminderSettings();
  expect(settings()).toEqual({ walks: at(8) });
});

test('reminders and viewed results are their owner’s alone, and outlast another person', async () => {
  await setExperimentAdherenceReminderSettings('walks', at(8));
  await Promise.all([updateResultsViewed('one'), updateResultsViewed('two')]);

  await Authentication.setCurrentPersonId(THEO);
  dispatch(getActionCreators().clearLabDomainState());
  await loadReminderSettings();
  expect(settings()).toEqual({});
  expect(await didViewResult('one')).toBe(false);

  await Authentication.setCurrentPersonId(MAYA);
  dispatch(getActionCreators().clearLabDomainState());
  await loadReminderSettings();
  expect(settings()).toEqual({ walks: at(8) });
  expect(await didViewResult('one')).toBe(true);
  expect(await didViewResult('two')).toBe(true);
});

test('a reminder that could not be kept is not shown as set', async () => {
  await setExperimentAdherenceReminderSettings('walks', at(8));
  storage.setFailing(true);
  await expect(setExperimentAdherenceReminderSettings('walks', at(9))).rejects.toThrow(
    'STORAGE_FAILED',
  );
  await expect(loadReminderSettings()).rejects.toThrow('STORAGE_FAILED');
  expect(await didViewResult('one')).toBe(false);
  storage.setFailing(false);
  expect(settings()).toEqual({ walks: at(8) });
});

test('five megabytes come back whole, and only in the version that they were stored in', async () => {
  const long = { text: '"ä'.repeat(2_500_000) };
  const Long = v.object({ text: v.string() });
  await setLabStateCache('page', 2, long);
  expect((await getCacheValue('page', 2, Long))?.text === long.text).toBe(true);
  expect(await getCacheValue('page', 1, Long)).toBeUndefined();

  await setLabStateCache('page', 2, { text: 'short' });
  expect(await getCacheValue('page', 2, Long)).toEqual({ text: 'short' });
});
