import { renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';

import { available, parseActivityWorkoutSessionVerbose } from '#activity/data';
import {
  DEFAULT_HAS_OMIT_FEATURE_STATUS as OMIT,
  DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS as UNAVAILABLE,
} from '#biometrics/data';

import { useGraphData } from './PostWorkoutSummaryActivityPointsGraph';

test.each([
  [available(5), available(60_000), 'Available'],
  [available(5), UNAVAILABLE, 'Unavailable'],
  [OMIT, UNAVAILABLE, 'Omit'],
])('points %j and time %j are drawn as %s', (lightActivityScore, lightActivityDuration, status) => {
  const run = parseActivityWorkoutSessionVerbose(
    true,
    'run',
    null,
    '2025-06-12T10:00',
    '2025-06-12T10:30',
    '1',
    'Running',
    'Manual',
  );
  const session = run && { ...run, lightActivityScore, lightActivityDuration };
  const { light, sedentary } = renderHook(() => useGraphData(session)).result.current;
  expect(light.featureStatus).toBe(status);
  expect(sedentary).toBe(OMIT);
});
