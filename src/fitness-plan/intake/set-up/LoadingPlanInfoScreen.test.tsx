/*
 * Checks that the loading screen moves on once both the animation has ended and the plan exists,
 * whichever comes last. The clock is simulated, and the delay of the recommendations service
 * decides which of the two is later.
 */
import { act, render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { dadeCohortsClient } from '#fitness-plan/metrics';
import { simulatedCloud, simulatedRecommendations } from '#simulator/cloud';
import { letAnimationsTakeTime } from '#simulator/testing';

import { MAYA, startPlanStore } from '../../plan.fixtures';
import { createGenericSelection } from '../goals/planSelection';
import { createIntake } from '../intake.fixtures';
import { IntakeFlowContext } from '../IntakeFlowContext';
import { LoadingPlanInfoScreen } from './LoadingPlanInfoScreen';

/**
 * The asynchronous advance lets promises settle between timers, and `act` applies the state
 * updates that follow from them.
 */
const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));

// The numbers are the service's delay and the time at which the screen should go on. The animation
// takes 8000 ms, so a delay of 9000 makes the plan the later one.
test.each([
  ['all is read', 0, 8000],
  ['the plan is there', 9000, 9000],
])('it goes on as soon as %s, if that comes last', async (_, delay, endsAfter) => {
  await startPlanStore();
  vi.useFakeTimers();
  letAnimationsTakeTime();
  simulatedCloud.service('recommendations').delay(delay);

  const { flow, props } = createIntake();
  flow.dadeSelectionRef.current = createGenericSelection(
    dadeCohortsClient.getGenericCohort(),
    'medium',
  );
  const onError = vi.fn<() => void>();
  render(
    <IntakeFlowContext value={flow}>
      <LoadingPlanInfoScreen {...props} isEditingExistingPlan={false} onError={onError} />
    </IntakeFlowContext>,
  );

  // For the first case this looks at 7800 ms, when nothing may be reported yet, and then at 8800
  // ms.
  await pass(endsAfter - 200);
  expect(props.updateIntakeStep).not.toHaveBeenCalled();
  await pass(1000);
  expect(simulatedRecommendations.plansOf(MAYA)).toHaveLength(1);
  expect(props.updateIntakeStep).toHaveBeenCalledExactlyOnceWith({ step: 'LOADING_PLAN_INFO' });
  expect(onError).not.toHaveBeenCalled();
});
