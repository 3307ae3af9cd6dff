import { expect, test } from 'vitest';

import { simulatedQuestionnaires, simulatedRecommendations } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { killAtEveryStep, launch } from '#simulator/testing';

const MAYA = 'person-maya';
const { plansOf, start: startPlan, statusOf } = simulatedRecommendations;
const { answer, goalOf } = simulatedQuestionnaires;

const held = () => plansOf(MAYA).map((plan) => `${plan.goal} ${statusOf(plan)}`);

const openIn = (isEditingPlan: boolean) => async () => {
  const { initializePlanStore } = await launch(() => import('../../initializePlanStore.fixtures'));
  initializePlanStore();
  const { openIntake } = await import('./frame.fixtures');
  const intake = await openIntake({ isEditingPlan });
  await intake.finishPage();
  return intake;
};

test('killed at any step of a new plan, the next intake goes on there, and there is one plan', async () => {
  const goesOnAt = new Set<string>();
  await killAtEveryStep({
    prepare: () => simulatedPhone.reset({ signedIn: true }),
    start: openIn(false),
    run: (intake) => intake.walk(),
    async check(intake) {
      goesOnAt.add(intake.state().step);
      await intake.walk();
      expect(intake.state()).toMatchObject({ phase: 'over', step: 'PLAN_INFO' });
      expect(held()).toEqual(['GAIN_MUSCLE ACTIVE']);
    },
  });
  expect([...goesOnAt]).toEqual([
    'QUESTIONNAIRE',
    'LOADING_BENCHMARKS',
    'WORKOUT_FREQUENCY_PICKER',
    'PLAN_INFO',
  ]);
});

test('killed at any step of a change of goal, the old plan runs on or the new one is made', async () => {
  await killAtEveryStep({
    prepare() {
      simulatedPhone.reset({ signedIn: true });
      answer(MAYA, { goal: ['LOSE_FAT'] });
      startPlan(MAYA);
    },
    start: openIn(true),
    run: (intake) => intake.walk(),
    async check(intake) {
      // The service's answers match the running plan until it's replaced.
      const [latest] = plansOf(MAYA);
      expect(goalOf(MAYA)).toBe(
        latest && statusOf(latest) === 'ACTIVE' ? latest.goal : 'GAIN_MUSCLE',
      );

      await intake.walk();
      expect(intake.state()).toMatchObject({ phase: 'over', step: 'PLAN_INFO' });
      expect(held()).toEqual(['GAIN_MUSCLE ACTIVE', 'LOSE_FAT CANCELED']);
    },
  });
});
