import { renderHook, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { launchGates, launchWithoutHandler, service, type App } from './gates.fixtures';

const { gates, build } = simulatedPhone;

const stageOf = (app: App) => app.getState().common?.authentication.featureStage;

test('a gate that is asked too early says so', async () => {
  const app = await launchWithoutHandler();
  await expect(app.isForAlphaUsers()).rejects.toThrow('initializeFeatureGateHandler');
});

test('each check follows its own grant, without a restart', async () => {
  const app = await launchGates();
  app.initFeatureUpdated();
  async function granted() {
    const answers = {
      alpha: await app.isForAlphaUsers(),
      beta: await app.isForInternalBetaUsers(),
      qa: await app.isForQAProgram(),
      corsa: await app.BetaFeatureGatingClient.hasAccessToFeature('Corsa'),
      nordix: await app.FgsFeatureAccessCheck.hasAccessWithAccessType(app.AccessType.Nordix),
    };
    return Object.entries(answers).flatMap(([name, isGranted]) => (isGranted ? [name] : []));
  }

  expect(await granted()).toEqual([]);
  gates.grant({ programs: ['Alpha', 'QA'], pools: ['Corsa'] });
  expect(await granted()).toEqual(['alpha', 'qa', 'corsa']);
  expect(stageOf(app)).toBe('Alpha');
  gates.grant({ programs: ['InternalBeta'], pools: ['Zumi'], accessTypes: ['Nordix'] });
  expect(await granted()).toEqual(['beta', 'nordix']);
  expect(stageOf(app)).toBe('Public');
});

test('a screen follows a programme that is joined and left', async () => {
  const app = await launchGates();
  app.initFeatureUpdated();
  const { result } = renderHook(app.createCohortixHook(app.isForQAProgram, true));
  await waitFor(() => expect(result.current).toBe(false));

  gates.grant({ programs: ['QA'] });
  await waitFor(() => expect(result.current).toBe(true));

  gates.grant({ programs: [] });
  await waitFor(() => expect(result.current).toBe(false));
});

test.each([
  [undefined, false],
  ['FAIL_CLOSED', false],
  ['FAIL_OPEN', true],
  ['FAIL_ERROR', false],
] as const)(
  'before the service has ever answered, %s gives %s and stores no stage',
  async (failType, expected) => {
    const app = await launchGates();
    const stage = stageOf(app);
    service.refuse(503);

    const checks = [
      app.isForAlphaUsers(failType),
      app.isForInternalBetaUsers(failType),
      app.BetaFeatureGatingClient.hasAccessToFeature('Corsa', failType),
    ];

    expect(await Promise.all(checks)).toEqual([expected, expected, expected]);
    expect(stageOf(app)).toBe(stage);
  },
);

test('signed out, no stage is stored', async () => {
  const app = await launchGates();
  simulatedPhone.reset();
  await app.conditionalDispatch('Alpha');
  expect(stageOf(app)).not.toBe('Alpha');
});

test('a screen starts with the stored stage, and then takes the answer', async () => {
  const app = await launchGates();
  await app.conditionalDispatch('Alpha');
  const { result } = renderHook(() => app.useForAlphaUsers());

  expect(result.current).toBe(true);
  await waitFor(() => expect(result.current).toBe(false));
});

test.each(['Alpha', 'InternalBeta'] as const)(
  'digital-only is open to %s, but never in a store build',
  async (program) => {
    const app = await launchGates();
    gates.grant({ programs: [program] });
    build.setType('store');
    expect(await app.isDigitalOnlyExperienceAvailable()).toBe(false);
    expect(service.requests()).toEqual([]);

    build.setType('beta');
    expect(await app.isDigitalOnlyExperienceAvailable()).toBe(true);
  },
);
