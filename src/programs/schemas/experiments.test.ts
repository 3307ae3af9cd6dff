import * as v from 'valibot';
import { expect, test } from 'vitest';

import { UserExperiments } from './experiments';

const time = '2025-06-13T00:00:00.000Z';
const times = { startTime: time, endTime: time };
const day = { ...times, dayId: 'one' };
const instance = {
  experimentInstanceId: 'stairs',
  experimentInstanceVersion: 1,
  experimentId: 'program-take-the-stairs',
  experimentVersion: '3',
  status: 'ACTIVE',
  startTime: 0,
  expectedEndTime: 0,
  createdTime: 0,
  userTimeZone: 'Europe/Berlin',
};

test('a day without an outcome has no data, and a program that nobody can name is left out', () => {
  const segment = { ...times, segmentId: 'week' };
  const days = [day, { ...day, outcome: null }, { ...day, outcome: { outcomeState: 'MAYBE' } }];
  const adherence = { segments: [{ ...segment, days }] };
  const programs = v.parse(UserExperiments, [
    { userExperimentInstance: instance, adherence },
    { userExperimentInstance: { ...instance, experimentInstanceId: undefined } },
    { userExperimentInstance: instance, adherence: { segments: 'none' }, results: null },
  ]);

  const outcome = { outcomeState: 'NO_DATA' };
  expect(programs).toEqual([
    {
      userExperimentInstance: instance,
      adherence: {
        segments: [{ ...segment, outcome, days: days.map(() => ({ ...day, outcome })) }],
        rate: { isAdhered: false, value: 0 },
      },
    },
    { userExperimentInstance: instance },
  ]);
});
