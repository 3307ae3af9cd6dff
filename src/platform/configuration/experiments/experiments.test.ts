import { act, renderHook, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { Authentication } from '#platform/authentication';
import { featureGateHandler } from '#platform/feature-gates';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

import {
  createCohortixHook,
  initializeFeatureGateHandler,
  isFeatureEnabledForCustomer,
  RivuzeCohortix,
} from '../index';

const { experiments, gates, build, metrics, steps, storage } = simulatedPhone;

const GATE = {
  alphaCohortix: { cohortixId: 'ALPHA_1', launchTreatment: 'T1' },
  betaCohortix: { cohortixId: 'BETA_2', launchTreatment: 'T1' },
  storeCohortix: { cohortixId: 'STORE_3', launchTreatment: 'T1' },
};

const readyFor = (...audiences: string[]) => ({
  featureIsReadyForAlpha: audiences.includes('alpha'),
  featureIsReadyForBeta: audiences.includes('beta'),
  featureIsReadyForStore: audiences.includes('store'),
});
const READY = readyFor('alpha', 'beta', 'store');

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  await Authentication.invalidateTokenCache();
  featureGateHandler.clearFeatureMap();
  initializeFeatureGateHandler(featureGateHandler);
  for (const { cohortixId } of Object.values(GATE)) experiments.setTreatment(cohortixId, 'T1');
});

test.each([
  ['store', true, READY, ['STORE_3']],
  ['store', true, readyFor('alpha', 'beta'), []],
  ['debug', false, READY, ['ALPHA_1']],
  ['beta', true, READY, ['ALPHA_1']],
  ['beta', true, readyFor('beta', 'store'), []],
  ['alpha', false, READY, ['BETA_2']],
  ['beta', false, readyFor('alpha', 'store'), []],
] as const)('%s build, alpha account %s, %o: asks %o', async (type, isAlpha, readiness, asked) => {
  build.setType(type);
  gates.grant({ programs: isAlpha ? ['Alpha'] : [] });

  expect(await isFeatureEnabledForCustomer(GATE, readiness)).toBe(asked.length > 0);
  expect(experiments.triggers()).toEqual(asked);
});

test('a feature that is ready for no test user waits for no service', async () => {
  build.setType('beta');
  expect(await isFeatureEnabledForCustomer(GATE, readyFor(), true)).toBe(false);
  expect(simulatedCloud.service('gating').requests()).toEqual([]);
});

test('another treatment is a no', async () => {
  experiments.setTreatment('ALPHA_1', 'T2');
  expect(await isFeatureEnabledForCustomer(GATE, READY)).toBe(false);
});

test.each(['refuse', 'silence'] as const)(
  'a phone that can only %s gives the last treatment, also at the next start',
  async (trouble) => {
    const start = () => launch(() => import('../index'));
    const first = await start();
    await first.RivuzeCohortix.getTreatmentAndRecordTrigger('ALPHA_1');
    await vi.waitFor(() => expect(storage.get('personRecord:experiments')).toBeTruthy());

    steps[trouble]('RivuzeCohortix.getTreatmentAndRecordTrigger');
    const next = await start();
    vi.useFakeTimers();
    const asked = ['ALPHA_1', 'BETA_2'].map(next.RivuzeCohortix.getTreatmentAndRecordTrigger);
    await vi.advanceTimersByTimeAsync(250);
    expect(await asked[0]).toBe('T1');
    await vi.advanceTimersByTimeAsync(5000);
    expect(await asked[1]).toBe('UNKNOWN');
  },
);

test.each([
  ['beta', [1, 1]],
  ['store', []],
] as const)('a %s build counts %o', async (type, counted) => {
  build.setType(type);
  await RivuzeCohortix.getTreatmentAndRecordTrigger('BETA_2');
  await RivuzeCohortix.getTreatmentAndRecordTriggerAfterCacheUpdated('BETA_2');
  expect(metrics.values('BETA_2', 'Count')).toEqual(counted);
});

test("a screen's hook starts over when the person changes", async () => {
  const useIsEnabled = createCohortixHook(() => isFeatureEnabledForCustomer(GATE, READY));
  const { result } = renderHook(useIsEnabled);
  expect(result.current).toBe(false);
  await waitFor(() => expect(result.current).toBe(true));

  const stop = steps.stopBefore('ALPHA_1');
  await act(() => Authentication.clearCurrentPersonId());
  expect(result.current).toBe(false);
  await stop.reached;
  stop.goOn();
  await waitFor(() => expect(result.current).toBe(true));
});
