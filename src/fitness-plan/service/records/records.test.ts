import * as v from 'valibot';
import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { FitnessProgramV2Response, GetLatestPlanMetadataResponse } from './plan';
import { GetGoalsResponse, ComputeRecommendationsResponseSchema } from './recommendations';

beforeEach(() => simulatedPhone.reset());

const week = (recommendations: unknown) => ({ plan: { planWeek: 1, recommendations } });

test.each([
  ['a program without a target', FitnessProgramV2Response, { programId: 'a' }, {}],
  [
    'null in the place of a record',
    FitnessProgramV2Response,
    { projections: null },
    { projections: undefined },
  ],
  ['a number as start', GetLatestPlanMetadataResponse, { startTimestamp: 1 }, {}],
  ['a day of rest', ComputeRecommendationsResponseSchema, week([{ planDayType: 'REST' }]), {}],
] as const)('%s is read without a complaint', (_, schema, sent, otherwise) => {
  expect(v.parse(schema, sent)).toEqual({ ...sent, ...otherwise });
  expect(simulatedPhone.log.messages()).toEqual([]);
});

test.each([
  ['end', FitnessProgramV2Response, { status: { endState: 'PAUSED' } }, { status: {} }],
  ['goal', GetGoalsResponse, { outcomeGoal: { type: ['FLY'] } }, { outcomeGoal: {} }],
  [
    'kind of day',
    ComputeRecommendationsResponseSchema,
    week([{ planDayType: 'PARTY' }]),
    week([{}]),
  ],
  [
    'item',
    ComputeRecommendationsResponseSchema,
    week(['?', { planDayType: 'REST' }]),
    week([{ planDayType: 'REST' }]),
  ],
] as const)('an unknown %s reads as none, with one line of the log', (_, schema, sent, read) => {
  expect(v.parse(schema, sent)).toEqual(read);
  expect(simulatedPhone.log.messages()).toHaveLength(1);
});

test.each([
  [FitnessProgramV2Response, { assessmentSchedule: {} }],
  [FitnessProgramV2Response, { projections: { initialValue: 1 } }],
  [ComputeRecommendationsResponseSchema, week(undefined)],
] as const)('an answer without a list that it needs is none', (schema, sent) => {
  expect(v.safeParse(schema, sent).success).toBe(false);
});
