import { renderHook, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { Authentication } from '#platform/authentication';
import { featureGateHandler } from '#platform/feature-gates';
import { simulatedPhone } from '#simulator/phone';

import {
  FeatureGateContextProvider,
  initializeFeatureGateHandler,
  isFeatureUnlocked,
  useFeatureUnlocked,
  type FeatureDefinition,
} from './index';

const { experiments, gates } = simulatedPhone;

const TILES: FeatureDefinition = { featureName: 'Tiles', unlockedTreatments: ['T2', 'T3'] };
const VIDEO: FeatureDefinition = { featureName: 'VIDEO_7', source: 'experiment' };

const give = (feature: FeatureDefinition, treatment: string) =>
  feature.source
    ? experiments.setTreatment('VIDEO_7', treatment)
    : gates.setTreatment('Tiles', treatment);

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  await Authentication.invalidateTokenCache();
  featureGateHandler.clearFeatureMap();
  initializeFeatureGateHandler(featureGateHandler);
});

test.each([
  [TILES, 'T3', true],
  [TILES, 'T1', false],
  [VIDEO, 'T1', true],
  [VIDEO, 'C', false],
])('%o with %s: %s, to a function and to a screen', async (feature, treatment, isUnlocked) => {
  give(feature, treatment);

  expect(await isFeatureUnlocked(feature)).toBe(isUnlocked);

  featureGateHandler.initFeatureUpdated();
  const { result } = renderHook(() => useFeatureUnlocked(feature), {
    wrapper: FeatureGateContextProvider,
  });
  await waitFor(() => expect(result.current).toBe(isUnlocked));
});
