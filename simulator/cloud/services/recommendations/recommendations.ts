/*
 * Puts the whole recommendations service together: its host, the settings that lead the
 * application to it, the shapes its answers promise and its routes. The handlers live in three
 * route tables for plans, recommendations and adherence, which are spread into one. If two tables
 * held the same method and path, the later one would win without an error.
 */
import type { Service } from '../../serving/Service';
import { KEYS, POOL_ID, REGION } from './access';
import { adherenceRoutes } from './adherenceRoutes';
import { planRoutes } from './planRoutes';
import { recommendationRoutes } from './recommendationRoutes';

/**
 * The settings for production, gamma, beta and dev all lead to this one host, so whichever stage
 * the application picks, the same routes and plans answer.
 */
const HOST = 'recommendations.simulated.test';

const content = { contentId: true, contentType: true } as const;

/**
 * Creating, editing and fetching the latest plan promise this same shape, so a field added here is
 * promised by all three.
 */
const program = {
  difficulty: true,
  projections: true,
  goal: true,
  assessmentSchedule: { assessments: [{ assessmentType: true }] },
  endDate: true,
  plannedDurationWeeks: true,
  adherenceGoal: true,
  programId: true,
  startDate: true,
  status: true,
} as const;

/**
 * Shared by the POST and the GET that answer with a week, since both get it from the same
 * function.
 */
const week = {
  plan: {
    planDifficultyLevel: true,
    planWeekStartDate: true,
    planId: true,
    planWeek: true,
    recommendations: [
      // The application ignores a day that lacks one of these fields.
      {
        planDayType: true,
        recommendationId: true,
        primaryContent: content,
        alternativeContent: [content],
        adherenceCriteria: {},
        primaryCheckInContent: content,
        backupCheckInContent: [content],
      },
    ],
  },
} as const;

/**
 * Each person's fitness plan, with its recommendations and the workouts that have counted for it.
 */
export const recommendations = {
  host: HOST,
  settings: {
    recommendationsHost: HOST,
    recommendationsKey: KEYS.production,
    recommendationsGammaHost: HOST,
    recommendationsGammaKey: KEYS.gamma,
    recommendationsBetaHost: HOST,
    recommendationsBetaKey: KEYS.beta,
    recommendationsDevHost: HOST,
    recommendationsPoolId: POOL_ID,
    recommendationsPoolRegion: REGION,
  },
  promises: {
    'POST /plan/v2/map': program,
    'POST /plan/v2/edit/map': program,
    'GET /plan/v2/latest/map': program,
    'POST /compute-recommendations/v1/map': week,
    'GET /recommendations/v3/map': week,
    'POST /recommendations/v2/benchmarks/map': {
      recommendationsSetId: true,
      recommendedContent: [{ date: true, assessmentType: true }],
    },
    'GET /adherence/v2/map': { adherence: [{ day: true, activitySessionId: true, content }] },
  },
  routes: { ...planRoutes, ...recommendationRoutes, ...adherenceRoutes },
} satisfies Service;
