import type { ComponentType } from 'react';
import { expect, vi } from 'vitest';

import { getPfpDomain } from '#fitness-plan';
import {
  fetchAllPfpData,
  getCardsDataFromLabs,
  getRecommendedWorkoutsThisWeek,
} from '#fitness-plan/data';
import type { WorkoutEventCallbacks } from '#programs';
import { getLabDomain } from '#programs/base';
import { simulatedRecommendations } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { MAYA, startPlanStore } from '../plan.fixtures';

type Phase = Parameters<typeof startPlanStore>[0];

/** Maya's plan of three workouts a week, on a Wednesday: the check-in can wait. */
export async function beginPlan(phase: Phase = 'BETA 3'): Promise<void> {
  await startPlanStore(phase);
  simulatedPhone.clock.set('2025-06-11T10:00');
  const isFirstGeneration = phase === 'ALPHA' || phase === 'BETA 1';
  simulatedRecommendations.start(MAYA, {}, isFirstGeneration ? 1 : 2);
  const load = fetchAllPfpData();
  // The dates of measurements arrive much later in plans of the first generation.
  if (isFirstGeneration) await vi.waitFor(() => expect(getPfpDomain().adherence).toBeDefined());
  else await load;
  const contents = getRecommendedWorkoutsThisWeek(getPfpDomain()) ?? [];
  // The programs' code is loaded first, which takes a while.
  await vi.waitFor(() => expect(getCardsDataFromLabs(getLabDomain(), contents)).toBeDefined());
}

const hasEvents = (params?: object): params is { workoutEventCallbacks: WorkoutEventCallbacks } =>
  params !== undefined && 'workoutEventCallbacks' in params;

/** Draws the component as a page from which others open. */
export async function showPlan(Page: ComponentType) {
  const pages = await renderPages({ Plan: { screen: Page } }, 'Plan', undefined, {
    keepsStore: true,
    otherPages: [
      'ActivitySessionDetailsPage',
      'BraskSetupPage',
      'FitnessIntakeFlow',
      'MyLabsCheckInWorkoutDetailPage',
      'MyLabsInteractiveWorkoutDetailPage',
      'MyLabsWorkoutDetailPage',
      'TwirlCaptureNavigationWrapper',
    ],
  });
  return {
    ...pages,
    /** The callbacks that the workout's page in front got from the plan. */
    getWorkoutEvents(): WorkoutEventCallbacks {
      const { params } = pages.pageInFront();
      return hasEvents(params) ? params.workoutEventCallbacks : {};
    },
  };
}
