import { beforeEach, expect, test, vi } from 'vitest';

import { noteFirstFigures } from '#core/lifecycle';
import { dispatch, getActionCreators } from '#core/store';
import { getLabDomain } from '#programs/base';
import { simulatedCloud, simulatedPrograms } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import {
  deleteLabs,
  forgetLabs,
  registerPromiseWaitingOnUIUpdateListener,
  startLabs,
  updateAfterSync,
} from '.';
import { MAYA, startProgramsStore } from '../../programs.fixtures';
import {
  activeExperimentsDao,
  cacheLabState,
  loadReminderSettings,
  setExperimentAdherenceReminderSettings,
} from '../objects';
import { planExperimentReminders, removeAllExperimentReminders } from '../reminders';
import { followSlice } from './followSlice';

vi.mock(import('../reminders'), { spy: true });

const STAIRS = 'program-take-the-stairs';
const programs = simulatedCloud.service('programs');
const plan = vi.mocked(planExperimentReminders);

const load = () => {
  activeExperimentsDao.clearStatumCache();
  return activeExperimentsDao.refreshDataFromCloud('test');
};

beforeEach(async () => {
  await startProgramsStore();
  plan.mockClear();
  const stop = followSlice();
  return () => {
    stop();
    vi.useRealTimers();
  };
});

test('a program that begins gets its components, and one that ends is among the completed', async () => {
  const id = simulatedPrograms.start(MAYA, STAIRS);
  await load();
  await vi.waitFor(() =>
    expect(getLabDomain().activeProgramContentIdsToProgramComponents).toHaveProperty([STAIRS]),
  );

  simulatedPrograms.end(MAYA, id);
  await load();
  await vi.waitFor(() =>
    expect(getLabDomain().completedProgramContentIdsToProgramComponents).toHaveProperty([STAIRS]),
  );
  expect(getLabDomain().completedUserExperimentWrappers).toHaveLength(1);
});

test('reminders are planned when all is known, and again with each change', async () => {
  simulatedPrograms.start(MAYA, STAIRS);
  await load();
  expect(plan).not.toHaveBeenCalled();

  await loadReminderSettings();
  await vi.waitFor(() => expect(plan).toHaveBeenCalled());
  await vi.waitFor(() =>
    expect(getLabDomain().activeProgramContentIdsToProgramComponents).toHaveProperty([STAIRS]),
  );
  plan.mockClear();
  const settings = { adherenceReminderEnabled: true, reminderHour: 8, reminderMinute: 0 };
  await setExperimentAdherenceReminderSettings('one', settings);
  await vi.waitFor(() => expect(plan).toHaveBeenCalledOnce());
});

test('a sync tells who waits for it, and brings what it has changed', async () => {
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'], shouldAdvanceTime: true });
  await load();
  const resolve = vi.fn();
  registerPromiseWaitingOnUIUpdateListener({ resolve });
  simulatedPrograms.start(MAYA, STAIRS);
  vi.setSystemTime(Date.now() + 1000);

  await updateAfterSync();
  await updateAfterSync();
  expect(resolve).toHaveBeenCalledExactlyOnceWith('uiUpdateListenerComplete');
  await vi.advanceTimersByTimeAsync(30_000);
  await vi.waitFor(() => expect(getLabDomain().activeUserExperimentWrappers).toHaveLength(1));
});

test('a run that ends without a word leaves what it knew to the next one', async () => {
  simulatedPrograms.start(MAYA, STAIRS);
  await load();
  const isStored = () => JSON.stringify(simulatedPhone.storage.entries()).includes(STAIRS);
  await vi.waitFor(() => expect(isStored()).toBe(true));
});

test('a deletion of all data leaves nothing of it for the next start', async () => {
  simulatedPrograms.start(MAYA, STAIRS);
  await load();
  await cacheLabState();
  programs.breakOff();

  await deleteLabs();
  expect(JSON.stringify(simulatedPhone.storage.entries())).not.toContain(STAIRS);
  await activeExperimentsDao.refreshDataFromCloud('test').catch(() => {});
  expect(getLabDomain().activeUserExperimentWrappers).toBeUndefined();
});

test('a sign-out forgets the programs also when the notices can’t be removed', async () => {
  simulatedPrograms.start(MAYA, STAIRS);
  await load();
  vi.mocked(removeAllExperimentReminders).mockRejectedValueOnce(new Error('Refused'));
  await expect(forgetLabs()).rejects.toThrow('Refused');
  expect(getLabDomain().activeUserExperimentWrappers).toBeUndefined();

  const asked = programs.requests().length;
  await activeExperimentsDao.refreshDataFromCloud('test');
  expect(programs.requests()).toHaveLength(asked + 1);
  expect(getLabDomain().activeUserExperimentWrappers).toHaveLength(1);
  dispatch(getActionCreators().clearLabDomainState());
});

test('a return to the application plans the reminders that are missing by then', async () => {
  noteFirstFigures();
  await startLabs();
  simulatedPhone.appState.set('background');
  plan.mockClear();
  simulatedPhone.appState.set('active');
  expect(plan).toHaveBeenCalledOnce();
});

test('the reminders are known, though the storage fails for a moment at the start', async () => {
  const nine = { adherenceReminderEnabled: true, reminderHour: 9, reminderMinute: 0 };
  await setExperimentAdherenceReminderSettings(STAIRS, nine);
  dispatch(getActionCreators().clearLabDomainState());
  const key = Object.keys(simulatedPhone.storage.entries()).find((one) =>
    one.endsWith('lab-notification-settings'),
  );
  simulatedPhone.steps.refuse(`KeyValueStore.getItem ${key}`, 1);

  noteFirstFigures();
  await startLabs();
  expect(getLabDomain().adherenceReminderSettings).toEqual({ [STAIRS]: nine });
});
