/*
 * Describes the endpoints of the recommendation service as callable functions. Each `request` gets
 * a name that shows up in error messages, a method, a path, a function that builds the request
 * from the caller's arguments and, where the answer is read, a schema. The builder's parameters
 * are thus those of the endpoint, so changing a builder changes what its callers must pass.
 * Endpoints on `iam` paths take a person's alias, except the one for the questionnaire's ID, which
 * takes a pool. Those without a schema only change something and give callers nothing to read.
 */
import * as v from 'valibot';

import { FitnessProgramV2Response, GetLatestPlanMetadataResponse } from './records/plan';
import {
  GetAdherenceResponseV2,
  GetBenchmarksRecommendationsResponse,
  GetBenchmarksRecommendationsResponseV2,
  GetGoalsResponse,
  GetQuestionnaireIDResponse,
  GetRecommendationsResponseV2,
  ComputeRecommendationsResponseSchema,
} from './records/recommendations';
import type {
  ComputeRecommendationsRequest,
  CreatePlanV2Request,
  DeleteUserDataRequest,
  EditPlanV2Request,
  GetBenchmarksRecommendationsRequest,
  GetBenchmarksRecommendationsRequestV2,
  GetRecommendationsRequestV2,
  PutAutoAdherenceRequest,
  PutAutoAdherenceV2Request,
  UpdateRecommendationsRequest,
} from './records/requests';
import { body, nothing, query, request } from './request';

/**
 * The pool may be left out, and the URL then ends with the path, without a query. A given pool is
 * encoded on the way, so `a pool` is sent as `?pool=a%20pool`.
 */
const pool = (name?: string) => query({ pool: name });
/**
 * Names the person in the query. `computeRecommendationsV1IamPost` is the exception among the
 * endpoints that take an alias: it sends the alias as a header, so it can't use this builder.
 */
const alias = (aliasId: string) => query({ aliasId });
/**
 * Joins two partial requests, one holding the query and one the body. This works because they fill
 * different fields; if both set the same one, the later spread would win and the earlier value
 * would be lost. The body's type stays open here, so that `planV2IamPost` can fix it with
 * `aliasAndBody<CreatePlanV2Request>` and have its callers checked against it.
 */
const aliasAndBody = <Body extends object>(aliasId: string, value: Body) => ({
  ...alias(aliasId),
  ...body(value),
});

/**
 * Renames one field and passes on the others as they are: `{ treatmentID: 'C', planID: 'p1',
 * userTimezone: 'Europe/Berlin' }` becomes `{ treatmentID: 'C', planID: 'p1', user_timezone:
 * 'Europe/Berlin' }`. Both V2 endpoints for recommendations go through it, whether the person is
 * named by alias or signed in. The benchmark endpoints don't, and send `userTimezone` under its
 * own name, so the two spellings must not be mixed up.
 */
const recommendations = ({ userTimezone, ...others }: GetRecommendationsRequestV2) => ({
  ...others,
  user_timezone: userTimezone,
});

/** Accepts an empty answer, as people who have never had a plan have no latest one. */
const orNone = <Answer>(answer: v.GenericSchema<unknown, Answer>) => v.nullable(answer);

/** All requests to the recommendation service. */
export const healthRecApi = {
  adherenceV1AutoMapPut: request(
    'PutAutomaticAdherence',
    'PUT',
    '/adherence/v1/auto/map',
    body<PutAutoAdherenceRequest>,
  ),
  adherenceV2AutoMapPut: request(
    'PutAutomaticAdherenceV2',
    'PUT',
    '/adherence/v2/auto/map',
    body<PutAutoAdherenceV2Request>,
  ),
  adherenceV2MapGet: request(
    'GetAdherenceV2',
    'GET',
    '/adherence/v2/map',
    (from: string, planID: string, to: string) => query({ from, planID, to }),
    GetAdherenceResponseV2,
  ),
  computeRecommendationsV1IamPost: request(
    'ComputeRecommendationsForAlias',
    'POST',
    '/compute-recommendations/v1/iam',
    (aliasId: string, value: ComputeRecommendationsRequest) => ({
      ...body(value),
      headers: { alias: aliasId },
    }),
    ComputeRecommendationsResponseSchema,
  ),
  computeRecommendationsV1MapPost: request(
    'ComputeRecommendations',
    'POST',
    '/compute-recommendations/v1/map',
    body<ComputeRecommendationsRequest>,
    ComputeRecommendationsResponseSchema,
  ),
  goalsV1IamGet: request('GetGoalsOfAlias', 'GET', '/goals/v1/iam', alias, GetGoalsResponse),
  goalsV1MapGet: request('GetGoals', 'GET', '/goals/v1/map', nothing, GetGoalsResponse),
  goalsV1QuestionnaireIdIamGet: request(
    'GetQuestionnaireIDOfPool',
    'GET',
    '/goals/v1/questionnaire/id/iam',
    pool,
    GetQuestionnaireIDResponse,
  ),
  goalsV1QuestionnaireIdMapGet: request(
    'GetQuestionnaireID',
    'GET',
    '/goals/v1/questionnaire/id/map',
    pool,
    GetQuestionnaireIDResponse,
  ),
  planV1CancelMapPut: request('CancelPlan', 'PUT', '/plan/v1/cancel/map', nothing),
  planV1IamPost: request(
    'CreatePlanForAlias',
    'POST',
    '/plan/v1/iam',
    alias,
    GetLatestPlanMetadataResponse,
  ),
  planV1LatestIamGet: request(
    'GetLatestPlanOfAlias',
    'GET',
    '/plan/v1/latest/iam',
    alias,
    orNone(GetLatestPlanMetadataResponse),
  ),
  planV1LatestMapGet: request(
    'GetLatestPlan',
    'GET',
    '/plan/v1/latest/map',
    nothing,
    orNone(GetLatestPlanMetadataResponse),
  ),
  planV1MapPost: request(
    'CreatePlan',
    'POST',
    '/plan/v1/map',
    nothing,
    GetLatestPlanMetadataResponse,
  ),
  planV2CancelMapPost: request('CancelPlanV2', 'POST', '/plan/v2/cancel/map', nothing),
  planV2CompleteMapPost: request('completePlanV2', 'POST', '/plan/v2/complete/map', nothing),
  planV2EditMapPost: request(
    'editPlanV2',
    'POST',
    '/plan/v2/edit/map',
    body<EditPlanV2Request>,
    FitnessProgramV2Response,
  ),
  planV2IamPost: request(
    'CreatePlanV2ForAlias',
    'POST',
    '/plan/v2/iam',
    aliasAndBody<CreatePlanV2Request>,
    FitnessProgramV2Response,
  ),
  planV2LatestIamGet: request(
    'GetLatestPlanV2OfAlias',
    'GET',
    '/plan/v2/latest/iam',
    alias,
    orNone(FitnessProgramV2Response),
  ),
  planV2LatestMapGet: request(
    'GetLatestPlanV2',
    'GET',
    '/plan/v2/latest/map',
    nothing,
    orNone(FitnessProgramV2Response),
  ),
  planV2MapPost: request(
    'CreatePlanV2',
    'POST',
    '/plan/v2/map',
    body<CreatePlanV2Request>,
    FitnessProgramV2Response,
  ),
  privacyV1UserDataMapDelete: request(
    'DeleteUserData',
    'DELETE',
    '/privacy/v1/user-data/map',
    body<DeleteUserDataRequest>,
  ),
  recommendationsV1BenchmarksMapPost: request(
    'GetBenchmarksRecommendations',
    'POST',
    '/recommendations/v1/benchmarks/map',
    body<GetBenchmarksRecommendationsRequest>,
    GetBenchmarksRecommendationsResponse,
  ),
  recommendationsV1UpdateMapPut: request(
    'UpdateRecommendations',
    'PUT',
    '/recommendations/v1/update/map',
    body<UpdateRecommendationsRequest>,
  ),
  recommendationsV2BenchmarksMapPost: request(
    'GetBenchmarksRecommendationsV2',
    'POST',
    '/recommendations/v2/benchmarks/map',
    body<GetBenchmarksRecommendationsRequestV2>,
    GetBenchmarksRecommendationsResponseV2,
  ),
  recommendationsV2IamPost: request(
    'GetRecommendationsV2OfAlias',
    'POST',
    '/recommendations/v2/iam',
    (aliasId: string, value: GetRecommendationsRequestV2) =>
      aliasAndBody(aliasId, recommendations(value)),
    GetRecommendationsResponseV2,
  ),
  recommendationsV2MapPost: request(
    'GetRecommendationsV2',
    'POST',
    '/recommendations/v2/map',
    (value: GetRecommendationsRequestV2) => body(recommendations(value)),
    GetRecommendationsResponseV2,
  ),
  recommendationsV3MapGet: request(
    'getWeeklyPlan (recommendations V3)',
    'GET',
    '/recommendations/v3/map',
    (programId: string, planWeek: string) => query({ programId, planWeek }),
    ComputeRecommendationsResponseSchema,
  ),
};
