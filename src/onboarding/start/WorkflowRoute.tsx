import { useEffect, useState } from 'react';

import { usePageEvent } from '#core/navigation';
import {
  logFailure,
  oobeWorkflowMetrics,
  setLastVisitedOOBEWorkflowName,
  WorkflowName,
  type OobeWorkflowFactory,
} from '#onboarding/progress';
import { executeWithTimeout, monotonicNow } from '#platform/utilities';

import { findNextMove, type Move } from '../chain/findNextMove';
import { useOnboardingStack, type OnboardingStack } from './useOnboardingStack';

interface WorkflowRouteProps {
  name: string;
  createWorkflow: OobeWorkflowFactory;
  finish: () => Promise<void>;
}

const { recordCounter, recordDuration, successRateFunction, successRateFunctionAsync } =
  oobeWorkflowMetrics;

/**
 * Finds the next move. If that fails, the start page opens, which can show the error and try again.
 */
function chooseMove(completed: string): Promise<Move> {
  return successRateFunctionAsync(
    'oobeWorkflowNavigationStateChange',
    false,
  )(() => executeWithTimeout(() => findNextMove(completed)))().catch(() => ({ type: 'restore' }));
}

function openWorkflow(
  { name, createWorkflow, finish }: WorkflowRouteProps,
  stack: OnboardingStack,
) {
  let isMounted = true;
  let isMovingOn = false;
  const isCurrent = () => isMounted && stack.isOwnRouteOnTop();

  async function moveOn() {
    const move = await chooseMove(name);
    if (!isCurrent()) return;

    recordCounter('oobeWorkflowNavigation', 'Count');
    if (move.type === 'finish') await finish();
    else if (move.type === 'restore') stack.reset(['Start']);
    else if (move.type === 'push') stack.push(move.workflow);
    else stack.reset([move.workflow]);
  }

  function onComplete() {
    if (isMovingOn || !isCurrent()) return;
    isMovingOn = true;
    moveOn()
      .catch(logFailure(`Moving on from ${name}`))
      // This is reset, as the workflow may stay below the next one, and is completed again after
      // going back.
      .finally(() => (isMovingOn = false));
  }

  const startedAt = monotonicNow();
  const Navigator = successRateFunction('createOobeWorkflow')(() =>
    createWorkflow({ onComplete }).getNavigator(),
  )();
  recordDuration('createOobeWorkflow', 'Duration', monotonicNow() - startedAt);

  function noteMount() {
    isMounted = true;
    return () => void (isMounted = false);
  }
  return { Navigator, noteMount };
}

/** Shows a workflow, stores that it was opened, and opens the next one when it's completed. */
export function WorkflowRoute(props: WorkflowRouteProps) {
  const stack = useOnboardingStack();
  const [{ Navigator, noteMount }] = useState(() => openWorkflow(props, stack));

  useEffect(() => noteMount(), [noteMount]);
  usePageEvent('didFocus', () => {
    // The warning isn't stored, as it interrupts a set-up, which has to continue afterwards.
    if (props.name === WorkflowName.phoneModelWarning) return;
    setLastVisitedOOBEWorkflowName(props.name).catch(logFailure('Noting the visited workflow'));
  });

  return <Navigator />;
}
