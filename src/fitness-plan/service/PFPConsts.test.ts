/*
 * Checks which key a request carries and which questionnaire stage applies, for stages stored in
 * store and debug builds. Each case prepares the build and the storage, runs the initialization,
 * and then reads the key from the request that reached the simulated cloud.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';

import { RivuzePersistentStorage } from '#platform/utilities';
import { simulatedCloud, simulatedSettings } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { healthRecClientInvoker } from './healthRecClientInvoker';
import { initializeDebugEndpointsConfig, PFPConsts, setAppEnvByStage } from './PFPConsts';
import { signIn } from './service.fixtures';

const { recommendationsKey, recommendationsGammaKey, recommendationsBetaKey } = simulatedSettings;

beforeEach(signIn);
// The stage is shared by the whole module, so a case would otherwise hand its stage to the next
// one.
afterEach(() => setAppEnvByStage('PROD_NA'));

// Stored values are JSON, hence the inner quotes. Broken JSON and an unknown stage both end at
// production.
test.each([
  ['store', '"GAMMA_NA"', recommendationsKey, 'PROD'],
  ['debug', null, recommendationsKey, 'PROD'],
  ['debug', '"GAMMA_NA"', recommendationsGammaKey, 'GAMMA'],
  ['debug', '"BETA_NA"', recommendationsBetaKey, 'GAMMA'],
  ['debug', '"DEV"', '', 'GAMMA'],
  ['debug', '{', recommendationsKey, 'PROD'],
  ['debug', '"MOON"', recommendationsKey, 'PROD'],
] as const)(
  'a %s build with the stored stage %s asks with its key',
  async (type, stored, key, questionnaires) => {
    simulatedPhone.build.setType(type);
    if (stored) await RivuzePersistentStorage.setItem('pfp-environment-facing-stage', stored);
    await initializeDebugEndpointsConfig();
    await healthRecClientInvoker.getLatestPlanMetadata();
    const [request] = simulatedCloud.service('recommendations').requests();
    expect(request?.headers['x-api-key']).toBe(key);
    expect(PFPConsts.WOB_CONFIG_STAGE).toBe(questionnaires);
  },
);
