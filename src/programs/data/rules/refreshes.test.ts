/*
 * Checks which programs load again after a sync, a session entered by hand or a corrected night.
 * The rules choose from what the slice already holds, so a test first puts programs into the
 * simulated cloud, then loads them with loadDao, and only then calls a rule. The outcome is read
 * from the requests that the service received, from the slice and from the phone's log.
 */
import { DateTime } from 'luxon';
import { beforeEach, expect, test, vi } from 'vitest';

import { dispatch, getActionCreators } from '#core/store';
import { getLabDomain } from '#programs/base';
import { simulatedCloud, simulatedPrograms } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { MAYA, startProgramsStore } from '../../programs.fixtures';
import { activeExperimentsDao, loadDao } from '../objects';
import {
  refreshActiveLabsForManualSession,
  refreshLabsForLastNight,
  updateRecentCompletedLabs,
} from './refreshes';

/** A program whose days the band counts, by 30 active minutes. */
const MOVE = 'program-move-every-day';
const STAIRS = 'program-take-the-stairs';

const programs = simulatedCloud.service('programs');
const { log } = simulatedPhone;

const completed = () => getLabDomain().completedUserExperimentWrappers ?? [];
const idsOfCompleted = () =>
  completed().map((one) => one.userExperimentInstance.experimentInstanceId);
/**
 * Gives one list of ids for each request for results, so an empty array means that none was sent.
 */
const askedForResults = () =>
  programs
    .requests()
    .filter(({ url }) => url.endsWith('/results'))
    .map(({ body }) => JSON.parse(body).experimentInstanceIds);

beforeEach(startProgramsStore);

test('after a sync, only the measured programs of the last week load, and the others stay', async () => {
  const recent = simulatedPrograms.addCompleted(MAYA, MOVE, { endedDaysAgo: 6 });
  // The limit is strict: the time since the end must be under 7 days, so 6 days pass and 7 don't.
  simulatedPrograms.addCompleted(MAYA, MOVE, { endedDaysAgo: 7 });
  simulatedPrograms.addCompleted(MAYA, STAIRS);
  await loadDao('test', 'completedProgramComponentsDao');
  const before = idsOfCompleted();
  expect(before).toHaveLength(3);

  await updateRecentCompletedLabs('test', 'SLEEP');
  expect(askedForResults()).toEqual([]);
  await updateRecentCompletedLabs('test');
  expect(askedForResults()).toEqual([[recent]]);
  // The merge maps over the list in the slice, so programs that weren't asked for keep their
  // places.
  expect(idsOfCompleted()).toEqual(before);
  expect(completed().filter(({ results }) => results)).toHaveLength(1);
});

test('what has changed since the question stays, and a failure changes nothing', async () => {
  simulatedPrograms.addCompleted(MAYA, MOVE);
  await loadDao('test', 'completedProgramComponentsDao');
  programs.delay(50);
  const updating = updateRecentCompletedLabs('test');
  // The copies have equal contents but a new identity. The merge compares by reference, so it
  // takes them for newer than the delayed answer and keeps them.
  const changed = completed().map((one) => ({ ...one }));
  dispatch(getActionCreators().updateCompletedUserExperimentWrappers(changed));
  await updating;
  expect(completed()[0]).toBe(changed[0]);

  programs.refuse(400, 1);
  await updateRecentCompletedLabs('test');
  expect(completed()[0]).toBe(changed[0]);
  expect(log.messages({ tag: 'LabCloudLogs', level: 'error' })).toEqual([
    expect.stringContaining('Failed to update recently completed experiments.'),
  ]);
});

// The rows that load nothing stop at different checks: 30 days is beyond the limit of 29, 2 days
// is within it but before the program's start, and the answered program isn't measured at all.
test.each([
  { what: 'of today', program: MOVE, daysAgo: 0, isLoaded: true },
  { what: 'before the program', program: MOVE, daysAgo: 2, isLoaded: false },
  { what: 'of a month ago', program: MOVE, daysAgo: 30, isLoaded: false },
  { what: 'beside a program with answers', program: STAIRS, daysAgo: 0, isLoaded: false },
])('a session $what loads the programs: $isLoaded', async ({ program, daysAgo, isLoaded }) => {
  simulatedPrograms.start(MAYA, program);
  await loadDao('test', 'activeProgramComponentsDao');
  const asked = programs.requests().length;

  // The programs count as fresh, but still lack the session.
  expect(activeExperimentsDao.getStatumCacheState()).toBe('WARM');
  // The minute puts the session before now, as a start that isn't in the past is turned away.
  const start = DateTime.now().minus({ days: daysAgo, minutes: 1 });
  await refreshActiveLabsForManualSession('ACTIVITY', start);
  expect(programs.requests()).toHaveLength(asked + Number(isLoaded));
  await vi.waitFor(() =>
    expect(log.messages({ tag: 'LabCloudLogs' }).at(-1)).toMatch(
      /^Activity session manually modified\. Session date: /,
    ),
  );
});

// No completed programs exist here, so the one extra request can come only from the running sleep
// program.
test.each([
  ['program-seven-hours-of-sleep', 1],
  [MOVE, 0],
])('a corrected night loads %s %i times, however fresh it is', async (program, loads) => {
  simulatedPrograms.start(MAYA, program);
  await loadDao('test', 'activeProgramComponentsDao');
  const asked = programs.requests().length;
  await refreshLabsForLastNight('test');
  expect(programs.requests()).toHaveLength(asked + loads);
});
