import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { getUserCohortixs, isUserInCohortix } from './cohortixs';

const ID = 'RIVUZE_12345';
const { experiments, steps } = simulatedPhone;

beforeEach(() => simulatedPhone.reset({ signedIn: true }));

test('who has the treatment is in the experiment, and keeps it through a failure', async () => {
  const ask = 'RivuzeCohortix.getTreatmentAndRecordTrigger';
  steps.refuse(ask, 2);
  expect([await isUserInCohortix(ID, true), await isUserInCohortix(ID)]).toEqual([true, false]);

  experiments.setTreatment(ID, 'T2');
  expect(await getUserCohortixs()).toEqual([]);
  experiments.setTreatment(ID, 'T1');
  expect(await getUserCohortixs()).toEqual([ID]);
  steps.refuse(ask);
  expect(await getUserCohortixs()).toEqual([ID]);
});
