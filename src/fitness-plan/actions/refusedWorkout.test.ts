import { expect, test, vi } from 'vitest';

import { getPfpDomain } from '#fitness-plan';
import { keepPlanWorkout, sendWaitingPlanWorkouts } from '#fitness-plan/actions';
import { fetchAllPfpData } from '#fitness-plan/data';
import { Authentication } from '#platform/authentication';
import { initializeMeshLineClient } from '#platform/health-data';
import { Log, ONE_MINUTE_MS, persistentDebounce } from '#platform/utilities';
import { simulatedCloud, simulatedHealthData, simulatedRecommendations } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { doneWorkout, MAYA, startPlanStore } from '../plan.fixtures';

const service = simulatedCloud.service('recommendations');

test.each([400, 409])(
  'a workout that the service refuses with %s is not sent each minute for ever',
  async (status) => {
    vi.useRealTimers();
    await startPlanStore();
    await initializeMeshLineClient(Authentication, Log, true, persistentDebounce);
    simulatedPhone.clock.set('2025-06-11T10:00');
    simulatedRecommendations.start(MAYA);
    await fetchAllPfpData();
    const [workout] = getPfpDomain().weeklyPlans.get(1)?.recommendations ?? [];
    const { recommendationId = '', primaryContent } = workout ?? {};
    const planId = getPfpDomain().fitnessProgram?.programId;
    await keepPlanWorkout({
      recommendationId,
      planId,
      activitySessionId: doneWorkout.id,
      contentId: primaryContent?.contentId ?? '',
      contentType: primaryContent?.contentType ?? '',
    });
    simulatedHealthData.putSession(MAYA, doneWorkout);

    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true });
    service.refuse(status);
    const before = service.requests().length;
    await sendWaitingPlanWorkouts();
    for (let minute = 0; minute < 60; minute++) await vi.advanceTimersByTimeAsync(ONE_MINUTE_MS);
    const sent = service.requests().slice(before);
    const by = (text: string) => sent.filter(({ url }) => url.includes(text)).length;
    expect(by('auto')).toBeLessThan(10);
  },
);
