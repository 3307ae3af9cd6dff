import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { getUserCohortixs, isUserInCohortix } from './cohortixs';

const ID = 'RIVUZE_12345';
const { experiments, steps } = simulatedPhone;

beforeEach(() => simulatedPhone.reset({ signedIn: true }));

test('who has the treatment is in the experiment, and a failure decides nothing', async () => {
  experiments.setTreatment(ID, 'T2');
  expect(await getUserCohortixs()).toEqual([]);
  experiments.setTreatment(ID, 'T1');
  expect(await getUserCohortixs()).toEqual([ID]);

  steps.refuse('RivuzeCohortix.getTreatmentAndRecordTrigger');
  expect(await isUserInCohortix(ID, true)).toBe(true);
  expect(await getUserCohortixs()).toEqual([]);
});
