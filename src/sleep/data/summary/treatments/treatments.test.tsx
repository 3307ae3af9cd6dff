import { renderHook, waitFor } from '@testing-library/react';
import { DateTime } from 'luxon';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import { FeatureGateContextProvider, refreshFeatureTreatments } from '#platform/configuration';
import { createRelativeTime } from '#platform/relative-time';
import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { SleepFgsClient, SleepSummaryDataSilo } from '../index';
import { resetWithTreatments } from '../summary.fixtures';

const { experiments, gates, metrics } = simulatedPhone;
const SKIN_TEMPERATURE = 'Sleep-Biometric-SkinTemperature-Render';
const LAST_WEEK = createRelativeTime(DateTime.fromISO('2025-06-03'), 'W');
const NO_DATA = { featureStatus: 'Available', value: { value: null } };
const OMITTED = { featureStatus: 'Omit' };

beforeEach(() => resetWithTreatments());

test.each([
  ['C', 'T1', NO_DATA],
  ['T1', 'C', NO_DATA],
  ['T1', 'T1', OMITTED],
  ['T1', null, OMITTED],
])('with the room at %s and %s, a missing skin temperature is %o', async (room, skin, expected) => {
  experiments.setTreatment('SLEEP_RIVUZE_427733', room);
  gates.setTreatment(SKIN_TEMPERATURE, skin);
  simulatedHealthData.setSleepTrouble('omitted');

  const { data } = await SleepSummaryDataSilo.refresh({ relativeTime: LAST_WEEK });
  expect(data?.data).toMatchObject({
    biometrics: { SkinTemperature: expected },
    graphData: { SkinTemperatureDataPoints: { featureStatus: expected.featureStatus } },
  });
});

test('a treatment is asked for by what it means', async () => {
  gates.setTreatment('HomeFeedDomainPriority', 'T1');
  gates.setTreatment(SKIN_TEMPERATURE, 'T9');

  const answers = await SleepFgsClient.hasTreatments({
    HomeFeedDomainPriority: 'SleepHighPriority',
    BiometricSkinTemperatureRender: 'ShouldRender',
    ShouldShowSleepEducationCards: 'DontShow',
  });
  expect(answers).toEqual({
    HomeFeedDomainPriority: true,
    BiometricSkinTemperatureRender: false,
    ShouldShowSleepEducationCards: false,
  });
  await waitFor(() =>
    expect(metrics.values('GetFeatureTreatments', 'SuccessRate')).toEqual([1, 1, 1]),
  );
  expect(metrics.values('ResolveFeatureValue', 'UnknownTreatment')).toEqual([1]);
});

test('screens and listeners follow a treatment', async () => {
  const listener = vi.fn<(hasTreatment: boolean) => void>();
  const asked = ['HomeFeedDomainPriority', 'SleepHighPriority'] as const;
  const stop = SleepFgsClient.addFeatureListener(...asked, listener);
  onTestFinished(stop);
  const { result } = renderHook(() => SleepFgsClient.useHasFeatureTreatment(...asked), {
    wrapper: FeatureGateContextProvider,
  });

  for (const [treatment, answer] of [
    ['T1', true],
    ['C', false],
  ] as const) {
    gates.setTreatment('HomeFeedDomainPriority', treatment);
    await refreshFeatureTreatments('all');
    await waitFor(() => expect(result.current).toBe(answer));
    expect(listener).toHaveBeenLastCalledWith(answer);
  }

  stop();
  gates.setTreatment('HomeFeedDomainPriority', 'T1');
  await refreshFeatureTreatments('all');
  expect(listener).toHaveBeenCalledTimes(2);
});
