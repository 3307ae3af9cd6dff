import { beforeEach, expect, test } from 'vitest';

import { Authentication } from '#platform/authentication';
import { Log, persistentDebounce } from '#platform/utilities';
import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { QueryBirthYear, service, signInWithEmptyCache } from '../healthData.fixtures';
import { initializeMeshLineClient, meshLineClient } from '../index';

const ask = () =>
  meshLineClient
    .query({ query: QueryBirthYear, fetchPolicy: 'no-cache' })
    .catch((error: unknown) => error);

const counters = () =>
  simulatedPhone.metrics
    .list()
    .filter(({ serviceName }) => serviceName.startsWith('RivuzeChronel'))
    .map(({ methodName, metric, value }) =>
      metric.endsWith('Duration') ? `${methodName} ${metric}` : `${methodName} ${metric} ${value}`,
    );
const logged = () => simulatedPhone.log.messages({ tag: 'MeshLineClient' });

const SUCCESS = [
  'BirthYear QueryDuration',
  'BirthYear Duration',
  'NetworkRequest HTTP.200 1',
  'BirthYear HTTP.200 1',
  'BirthYear SuccessRate 1',
  'BirthYear InternetReachable 1',
];
const FAILURE = [
  'BirthYear InternetReachable 1',
  'BirthYear SuccessRate 0',
  'NetworkRequest HTTP.200 0',
  'BirthYear HTTP.200 0',
];

let setReachable: (isReachable: boolean) => void;

beforeEach(async () => {
  await signInWithEmptyCache();
  setReachable = await initializeMeshLineClient(Authentication, Log, true, persistentDebounce);
});

test('an answer with errors counts as a failure and as a success', async () => {
  simulatedHealthData.answerNextWith('BirthYear', { errors: [{ message: 'No' }] });
  await ask();

  expect(counters()).toEqual([
    ...FAILURE,
    'GraphQLError Error 1',
    'BirthYear.GraphQLError Error 1',
    'BirthYear.GraphQLError.noErrorType Error 1',
    ...SUCCESS,
  ]);
  expect(logged()).toEqual(['BirthYear.GraphQLError.noErrorType: No']);
});

test.each([
  { status: 403, tokens: 2 },
  { status: 404, tokens: 1 },
])('a refusal with $status is counted, and two requests use $tokens tokens', async (row) => {
  service.refuse(row.status, 1);
  await ask();
  await ask();

  expect(counters()).toEqual([
    ...FAILURE,
    'NetworkError Error 1',
    `NetworkError.${row.status} Error 1`,
    'BirthYear.NetworkError Error 1',
    `BirthYear.NetworkError.${row.status} Error 1`,
    ...SUCCESS,
  ]);
  expect(new Set(service.requests().map(({ headers }) => headers.map)).size).toBe(row.tokens);
  expect(logged()).toEqual([expect.stringMatching(/NetworkError\.\d+: .*told to refuse/)]);
});

test('after an objection to the token in an answer with status 200, the next request uses another', async () => {
  const errors = [{ message: 'No', extensions: { code: 'UNAUTHENTICATED' } }];
  simulatedHealthData.answerNextWith('BirthYear', { errors });
  await ask();
  await ask();

  expect(new Set(service.requests().map(({ headers }) => headers.map)).size).toBe(2);
});

test('a broken connection counts as "UnknownError"', async () => {
  service.loseAnswer();
  await ask();
  expect(counters()).toContain('NetworkError.UnknownError Error 1');
  expect(logged()[0]).toMatch(/without statusCode: TypeError: Network request failed/);
});

test('the body of a good status stays out of the log, even when it is no JSON', async () => {
  service.answerNonsense();
  await ask();
  expect(logged()).toEqual(['BirthYear.NetworkError.200: ServerParseError']);
});

test('an empty token sends nothing, and is treated as a 403', async () => {
  let invalidations = 0;
  const authentication = {
    getAccessToken: async () => '',
    invalidateTokenCache: async () => void (invalidations += 1),
  };
  await initializeMeshLineClient(authentication, Log, true, persistentDebounce);

  expect(await ask()).toMatchObject({ networkError: { name: 'MapTokenMissingError' } });
  expect(service.requests()).toEqual([]);
  expect(counters()).toContain('NetworkError.403 Error 1');
  expect(invalidations).toBe(1);
});

test('without internet a failure counts as nothing else', async () => {
  setReachable(false);
  simulatedPhone.network.goOffline();
  await ask();
  expect(counters()).toEqual([
    'BirthYear InternetReachable 0',
    'BirthYear.InternetNotReachable Error 1',
  ]);
});

test('a burst of 50 queries fetches one token', async () => {
  await Promise.all(Array.from({ length: 50 }, ask));
  expect(service.requests()).toHaveLength(50);
  expect(new Set(service.requests().map(({ headers }) => headers.map)).size).toBe(1);
});
