/*
 * Runs the client against a simulated service and a simulated phone, through caching, failures,
 * changes of person and one real query. The service answers from its stored profiles unless a test
 * prepares the next answer for a named operation. Races are staged with `steps`: a test starts an
 * operation without awaiting it, awaits `reached`, changes something and then calls `goOn`.
 * Awaiting a held operation before `goOn` would block the test.
 */
import * as v from 'valibot';
import { beforeEach, describe, expect, expectTypeOf, test, vi } from 'vitest';

import { Authentication, PersonChangedError } from '#platform/authentication';
import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { MalformedAnswerError } from '../errors';
import {
  MutationBirthYear,
  QueryBirthYear,
  service,
  signInWithEmptyCache,
} from '../healthData.fixtures';
import {
  createTemporaryMeshLineClientForPersonId,
  defineQuery,
  EmptyAnswerError,
  meshLineClient,
  QueryProfileInfoForSettings,
  type FetchPolicy,
} from '../index';

const query = QueryBirthYear;
const { answerNextWith } = simulatedHealthData;
const { steps } = simulatedPhone;

/**
 * A missing profile reads as undefined, which is how the tests below recognise a person without
 * data.
 */
const readYear = async (fetchPolicy?: FetchPolicy) =>
  (await meshLineClient.query({ query, fetchPolicy })).data.userProfile?.birthYear;
const writeYear = (birthYear: number) =>
  meshLineClient.mutate({ mutation: MutationBirthYear, variables: { birthYear } });
/**
 * The year is `unknown`, so that a test can put text where the schema wants a number.
 */
const profileData = (birthYear: unknown) => ({
  userProfile: { __typename: 'UserProfile', birthYear },
});

// The year 1991 and the counts of requests below rely on this fresh start.
beforeEach(signInWithEmptyCache);

describe('the cache', () => {
  test('answers by default, is renewed by "network-only" and left alone by "no-cache"', async () => {
    expect(await readYear()).toBe(1991);
    await writeYear(1992);

    // The write has left the cached 1991 alone. This read sees 1992 at the service but doesn't
    // store it, so the next default read still gives 1991.
    expect(await readYear('no-cache')).toBe(1992);
    expect(await readYear()).toBe(1991);
    expect(await readYear('network-only')).toBe(1992);
    expect(await readYear()).toBe(1992);
    // The first read, the write, "no-cache" and "network-only" make four. The other two reads came
    // from the cache.
    expect(service.requests()).toHaveLength(4);
  });

  test('a fresh read does not join a request from before a write', async () => {
    // The early request is held when it already has its answer, so it still gives 1991 after the
    // write.
    const stop = steps.stopAfter('BirthYear');
    const early = readYear('no-cache');
    await stop.reached;
    await writeYear(1992);

    // If this read joined the held one, it would wait for the `goOn` that comes after it, and the
    // test would hang.
    expect(await readYear('no-cache')).toBe(1992);
    stop.goOn();
    expect(await early).toBe(1991);
  });

  test('joins what two queries know of a record without an id', async () => {
    const read = () => meshLineClient.query({ query: QueryProfileInfoForSettings });
    const whole = await read();
    await writeYear(1992);
    // This stores a profile with only a birth year. Without an id to match by, the cache must
    // merge it into the fuller profile instead of replacing that.
    await readYear('network-only');
    // Offline, the next read can succeed only if the cache still has every field.
    simulatedPhone.network.goOffline();

    const { data } = await read();
    expect(data).toEqual({
      ...whole.data,
      userProfile: { ...whole.data.userProfile, birthYear: 1992 },
    });
  });

  test.each([
    ['is malformed', { data: profileData('soon') }],
    ['has holes', { data: { userProfile: null }, errors: [{ message: 'Try later' }] }],
  ])('keeps no answer that %s', async (_, body) => {
    answerNextWith('BirthYear', body);
    // The malformed answer rejects even under "ignore", hence the `catch`. The one with holes
    // resolves with a null profile.
    await meshLineClient.query({ query, errorPolicy: 'ignore' }).catch(() => {});
    expect(await readYear()).toBe(1991);
  });

  test('knows what may stand in for a result of a camera workout', async () => {
    const warn = vi.spyOn(console, 'warn').mockReturnValue();
    // The loose schema lets every field through, so the comparisons below see the data as the
    // cache gives it.
    const movements = defineQuery({
      document: `query Movements {
        movements {
          ... on WorkoutsAIMovementsV2 {
            highlight {
              ... on WorkoutsAIMovementsHighlight { message }
              ... on GenericGatedFeature { reason }
            }
          }
          ... on GenericOmittedFeature { omittedReason }
        }
      }`,
      answer: v.looseObject({}),
    });
    const highlight = { __typename: 'GenericGatedFeature', reason: 'NotSupported' };
    const data = { movements: { __typename: 'WorkoutsAIMovementsV2', highlight } };
    answerNextWith('Movements', { data });

    expect((await meshLineClient.query({ query: movements })).data).toEqual(data);
    // Only one answer was prepared, so this read must find the gated highlight in the cache.
    expect((await meshLineClient.query({ query: movements })).data).toEqual(data);
    expect(warn).not.toHaveBeenCalled();
  });

  test('is not filled again by a query from before `clearStore`', async () => {
    const stop = steps.stopAfter('BirthYear');
    // The handler is attached at once, because the rejection comes while the test is still busy
    // with other steps.
    const early = readYear().catch(() => 'failed');
    await stop.reached;
    // With the profile gone from the service, a 1991 in the last read could only come from the
    // late answer.
    simulatedHealthData.setProfile('person-maya', undefined);
    await meshLineClient.clearStore();
    stop.goOn();

    expect(await early).toBe('failed');
    expect(await readYear()).toBeUndefined();
  });
});

describe('failures', () => {
  // Has both data and errors, so that the three policies give three different outcomes.
  const objection = { data: profileData(1991), errors: [{ message: 'Not all of it' }] };

  test('GraphQL errors reject, arrive or are dropped, as the policy says', async () => {
    answerNextWith('BirthYear', objection);
    await expect(readYear()).rejects.toMatchObject({
      message: 'Not all of it',
      graphQLErrors: [{ message: 'Not all of it' }],
      networkError: null,
    });

    const data = { userProfile: { birthYear: 1991 } };
    answerNextWith('BirthYear', objection);
    const all = await meshLineClient.query({ query, errorPolicy: 'all' });
    // The `__typename` of the prepared answer is gone, because callers get what the schema puts
    // out.
    expect(all).toEqual({ data, errors: objection.errors });
    // Under "all" the type includes undefined, since errors may come with data that can't be read.
    expectTypeOf(all.data).toEqualTypeOf<
      { userProfile: { birthYear: number } | null } | undefined
    >();

    answerNextWith('BirthYear', objection);
    const ignored = await meshLineClient.query({ query, errorPolicy: 'ignore' });
    expect(ignored).toEqual({ data, errors: [] });
  });

  test.each(['none', 'all', 'ignore'] as const)(
    'a failed request rejects under the policy "%s"',
    async (errorPolicy) => {
      service.refuse(500);
      const failure = { graphQLErrors: [], networkError: { statusCode: 500 } };
      // A network error is thrown before the policy is looked at, so no policy can soften it.
      await expect(meshLineClient.query({ query, errorPolicy })).rejects.toMatchObject(failure);

      const variables = { birthYear: 1992 };
      await expect(
        meshLineClient.mutate({ mutation: MutationBirthYear, variables, errorPolicy }),
      ).rejects.toMatchObject(failure);
    },
  );

  test('a malformed answer is named by its place, without its value', async () => {
    answerNextWith('BirthYear', { data: profileData('a secret') });
    // Compares the whole message, so a value that slipped into it would fail the test.
    await expect(readYear()).rejects.toEqual(
      new MalformedAnswerError(
        'The answer is malformed: expected number at userProfile.birthYear.',
      ),
    );
  });

  test('an answer without data fails, unless the definition allows for it', async () => {
    answerNextWith('BirthYear', { data: null });
    await expect(readYear()).rejects.toBeInstanceOf(EmptyAnswerError);

    answerNextWith('BirthYear', { data: null });
    // Null data is parsed as undefined, which `v.optional` accepts. The strict schema above
    // rejects it, and that becomes the `EmptyAnswerError`.
    const lenient = defineQuery({ document: query.document, answer: v.optional(query.answer) });
    expect((await meshLineClient.query({ query: lenient })).data).toBeUndefined();
  });

  test('wrong variables are not sent', async () => {
    // NaN has the type `number`, so only the schema can stop it.
    await expect(writeYear(Number.NaN)).rejects.toThrow('expected number at birthYear');
    expect(service.requests()).toEqual([]);
  });

  test('a silent service costs the time limit', async () => {
    // The clock must be faked before the request starts, or the time limit would run on the real
    // one.
    vi.useFakeTimers();
    service.silence();
    const outcome = readYear().catch((error: unknown) => error);
    await vi.advanceTimersByTimeAsync(30_000);
    expect(await outcome).toMatchObject({ networkError: { name: 'TimeoutError' } });
  });

  test('a build without the endpoint fails by its name', async () => {
    simulatedPhone.buildConfiguration.set('healthDataEndpoint', undefined);
    await expect(readYear()).rejects.toThrow('"healthDataEndpoint"');
  });
});

describe('persons', () => {
  test('the next one gets nothing from the cache, and a late answer is dropped', async () => {
    await readYear();
    const stop = steps.stopAfter('BirthYear');
    // The year is already cached, so only "network-only" makes a request that can be held.
    const late = readYear('network-only');
    await stop.reached;
    await Authentication.setCurrentPersonId('person-theo');
    stop.goOn();

    // The answer did arrive, but the check that runs when the operation settles replaces it with
    // this error.
    await expect(late).rejects.toBeInstanceOf(PersonChangedError);
    expect(await readYear()).toBeUndefined();
  });

  test('a write that waits for its token never goes out while the next one comes', async () => {
    // Holds the write just before it asks for its token, when it has already begun as the first
    // person's.
    const token = steps.stopBefore('Authentication.getAccessToken');
    const write = writeYear(1950).catch((error: unknown) => error);
    await token.reached;
    const change = steps.stopAfter('Authentication.setCurrentPersonId');
    const changed = Authentication.setCurrentPersonId('person-theo');
    await change.reached;
    // The token is released while the change is still held, so the write resumes in the middle of
    // it. The check after the token must stop it there.
    token.goOn();
    change.goOn();
    await changed;

    expect(await write).toBeInstanceOf(PersonChangedError);
    expect(service.requests()).toEqual([]);
  });

  test('a client for one person writes theirs, whoever is current', async () => {
    await createTemporaryMeshLineClientForPersonId('person-theo').mutate({
      mutation: MutationBirthYear,
      variables: { birthYear: 2004 },
    });
    expect(simulatedHealthData.profileOf('person-theo')).toEqual({ birthYear: 2004 });
    // The current person's year is untouched by the other client's write.
    expect(await readYear()).toBe(1991);
  });
});

describe('the profile query', () => {
  const readProfile = async () =>
    (await meshLineClient.query({ query: QueryProfileInfoForSettings })).data;

  test('gives the latest measurements with their time, also from the cache', async () => {
    const weight = {
      __typename: 'ConcreteQuantityRecord',
      amount: 60,
      unit: 'Mass_Kilograms',
      startTime: '2025-06-01T07:00:00.000Z',
    };
    const dataSource = { type: 'Rivuze', identifier: 'phone' };
    // `type`, `dataSource` and `endTime` belong to the stored record but aren't requested, so
    // `weight` alone is what should come back.
    simulatedHealthData.putRecords('person-maya', [
      { ...weight, dataSource, type: 'Weight', endTime: weight.startTime },
    ]);

    const profile = await readProfile();
    expect(profile).toMatchObject({
      userProfile: { sex: 'Female', birthYear: 1991, rosselWrist: 'Left' },
      height: { edges: [{ amount: 1.68 }] },
      weight: { edges: [weight] },
    });
    expect(await readProfile()).toEqual(profile);
    // Profile, height and weight share one document, and the second read came from the cache.
    expect(service.requests()).toHaveLength(1);
  });

  test('leaves out nulls and records of other kinds, and needs no more than an amount', async () => {
    const measured = { __typename: 'ConcreteQuantityRecord', amount: 1.68 };
    // Only the third edge survives. Its null unit is dropped and its null time becomes empty text.
    const edges = [null, { __typename: 'VbcRecord' }, { ...measured, unit: null, startTime: null }];
    answerNextWith('QueryProfileInfoForSettings', {
      data: { userProfile: null, height: { __typename: 'RecordsPage', edges }, weight: null },
    });
    // A null page turns into one without edges, so callers can read `edges` without a check, while
    // a null profile stays null.
    expect(await readProfile()).toEqual({
      userProfile: null,
      height: { edges: [{ ...measured, startTime: '' }] },
      weight: { edges: [] },
    });
  });
});
