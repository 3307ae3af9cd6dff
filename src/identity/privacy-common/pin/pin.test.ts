import { beforeEach, expect, test } from 'vitest';

import { gatesOf } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

import { getPinSetupCompleted } from './getPinSetupCompleted';

const { personAuthentication: pool, experiments } = simulatedPhone;

beforeEach(() => simulatedPhone.reset({ signedIn: true }));

test.each([
  ['PIN', true],
  ['PIN opted out', false],
  ['verified', false],
  ['never signed up', false],
] as const)('the standing "%s" has a PIN set up: %s', async (standing, isSetUp) => {
  pool.setStanding('person-maya', standing);
  expect(await getPinSetupCompleted()).toBe(isSetUp);
});

test('a PIN that the service does not confirm now is not set up', async () => {
  pool.setStanding('person-maya', 'PIN');
  expect(await getPinSetupCompleted()).toBe(true);

  pool.failNext('getPcaVerificationType', 'NETWORK_ERROR');
  expect(await getPinSetupCompleted()).toBe(false);
});

test.each([
  { build: 'debug', treatment: 'T1', experiment: 'C', isOn: true },
  { build: 'debug', treatment: 't1', experiment: 'C', isOn: false },
  { build: 'debug', treatment: 'T2', experiment: 'T1', isOn: true },
  { build: 'store', treatment: 'T1', experiment: 'T1', isOn: false },
] as const)('$build build, treatment $treatment, experiment $experiment: $isOn', async (gate) => {
  simulatedPhone.build.setType(gate.build);
  gatesOf().setTreatment('PCAPinMigrationPhase1', gate.treatment);
  experiments.setTreatment('RIVUZE_IDENTITY_PCA_PHASE_1_ALPHA_505438', gate.experiment);
  const app = await launch(async () => ({
    ...(await import('#platform/configuration')),
    ...(await import('#platform/feature-gates')),
    ...(await import('./isPinFeatureEnabled')),
  }));
  app.initializeFeatureGateHandler(app.featureGateHandler);

  expect(await app.isPinFeatureEnabled()).toBe(gate.isOn);
});
