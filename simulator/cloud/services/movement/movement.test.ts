/*
 * Drives the simulated movement service with requests, from the start of a session to its results,
 * and checks the answers and what is stored. Every request to the service goes through `ask`,
 * which signs in as one account, while `write` fetches that account's storage credentials and
 * uploads a file with them. `simulatedMovement` sets up and inspects the stored state directly.
 * Tests that depend on time fake only `Date`, so that due times pass without waiting while
 * promises and timers go on working.
 */
import { expect, it, vi } from 'vitest';

import {
  createSigner,
  issueToken,
  simulatedCloud,
  simulatedMovement,
  simulatedSettings,
  storedObjects,
} from '../../index';
import { startDeletionAs } from '../healthData/askAs';

const { movementHost, movementKey, objectStorageHost, objectStorageSigningName } =
  simulatedSettings;
const SESSIONS = 'session-orchestrator/v1/sessions';
const RESULTS = 'session-data/v1/person/sessions';
const MAYA = 'person-maya';

interface Question {
  method?: string;
  body?: object;
  headers?: Record<string, string>;
  accountId?: string;
}

async function ask(path: string, question: Question = {}) {
  // The default also replaces an explicit undefined, which `merge` passes on when it is called
  // without an account.
  const { method = 'GET', body, headers, accountId = 'maya' } = question;
  const personId = `person-${accountId}`;
  // Issued anew for each request by the clock of that moment. A shared token would be past its
  // minute once a test has moved the clock ahead.
  const token = issueToken({
    kind: 'person',
    accountId,
    personId,
    expiresAt: Date.now() + 60_000,
  });
  const response = await simulatedCloud.handle(
    new Request(`https://${movementHost}/${path}`, {
      method,
      headers: { map: token, 'x-api-key': movementKey, ...headers },
      body: body && JSON.stringify(body),
    }),
  );
  // The body is parsed whatever the status is, so refusals need a JSON body too.
  return { status: response.status, answer: await response.json() };
}

/**
 * Each call gives a new id, which makes the request a new one to the service. To repeat a request,
 * a test keeps the object and passes it twice.
 */
const identified = () => ({ request_id: crypto.randomUUID(), request_version: Date.now() });

/**
 * Holds just the fields that a start requires; the optional ones are left out.
 */
const startOf = (type: string) => ({
  ...identified(),
  type,
  rivuzeVersion: '1.0',
  exerciseGroup: {},
  optInForML: true,
  localTimeOffset: 2,
});

async function start(type = 'EVALUATION'): Promise<string> {
  const { answer } = await ask(SESSIONS, { method: 'POST', body: startOf(type) });
  return answer.sessionId;
}

/**
 * With "NoUpload" an exercise can complete without a film, so tests that aren't about films
 * needn't write one.
 */
const startExercise = (session: string, uploadProtocol = 'NoUpload', place = 0) =>
  ask(`${SESSIONS}/${session}/exercises/${place}/start`, {
    method: 'POST',
    body: { uploadProtocol, type: 'EVALUATION', ...identified() },
  });

const endExercise = (session: string, place = 0, request = identified()) =>
  ask(`${SESSIONS}/${session}/exercises/${place}/end`, {
    method: 'PUT',
    body: { type: 'EVALUATION', ...request },
  });

const end = (session: string, request = identified()) =>
  ask(`${SESSIONS}/${session}/end`, { method: 'PUT', body: request });

const statusOf = async (session: string) => (await ask(`${SESSIONS}/${session}`)).answer;

/** Writes as the phone does, with the credentials of that account. */
async function write(key: string, body: string, accountId = 'maya') {
  // The bucket, region and key id come from the same answer as the credentials, so that the upload
  // fits what the account was given.
  const { answer } = await ask('storage-credentials/v1', { accountId });
  const { bucket, region, sseKeyId } = answer.temporary;
  const path = `/${bucket}/${key}`;
  // The path is signed as it stands, without being escaped a second time, as is usual for object
  // storage.
  const kind = { service: objectStorageSigningName, region, uriEscapePath: false };
  const { headers } = await (
    await createSigner(answer.credentials, kind)
  ).sign({
    method: 'PUT',
    protocol: 'https:',
    hostname: objectStorageHost,
    path,
    headers: {
      host: objectStorageHost,
      'content-type': 'video/mp4',
      'x-encryption-key-id': sseKeyId,
    },
    body,
  });
  // Sends the very path, headers and body that were signed. A change to one of them after signing
  // would make the signature wrong.
  return simulatedCloud.handle(
    new Request(`https://${objectStorageHost}${path}`, { method: 'PUT', headers, body }),
  );
}

it('does once what it is asked twice, and nothing for a session that has ended', async () => {
  const body = startOf('EVALUATION');
  const first = await ask(SESSIONS, { method: 'POST', body });
  // Status and answer are compared, so the repeated start has to give the same session id, not a
  // second session.
  expect(await ask(SESSIONS, { method: 'POST', body })).toEqual(first);
  const id = first.answer.sessionId;

  await startExercise(id);
  const request = identified();
  await endExercise(id, 0, request);
  await endExercise(id, 0, request);
  const ending = identified();
  // The second ending comes when the session is already closed, and still gets 200 because its
  // request id is known.
  expect([(await end(id, ending)).status, (await end(id, ending)).status]).toEqual([200, 200]);

  // The array has to match in length too: one session, with one take that was ended once in spite
  // of two requests.
  expect(simulatedMovement.sessionsOf(MAYA)).toMatchObject([
    { id, endedBy: 'end', takes: [{ exerciseId: '0', timesEnded: 1 }] },
  ]);
  // These requests have new ids or none, so they are no repeats and meet the closed session.
  expect((await end(id)).status).toBe(409);
  expect((await startExercise(id)).status).toBe(409);
  expect((await ask(`${SESSIONS}/${id}/cancel`, { method: 'PUT' })).status).toBe(409);
  // Another person's session is answered like one that doesn't exist.
  expect((await ask(`${SESSIONS}/${id}`, { accountId: 'jonas' })).status).toBe(404);
});

it('judges the last take of each exercise, by the film that has come', async () => {
  const id = await start();
  // Both takes are of exercise 0. Only the second gets a film, so the exercise completes only if
  // the first take is left out of the judgement.
  const broken = (await startExercise(id, 'Chunks')).answer;
  const taken = (await startExercise(id, 'Chunks')).answer;
  expect(taken.uploadedChunksPath.key).not.toBe(broken.uploadedChunksPath.key);
  expect((await write(`${taken.uploadedChunksPath.key}/1`, 'film')).status).toBe(200);
  await endExercise(id);
  // Exercise 1 announces chunks but none are written, which is what makes it fail with
  // "FilmMissing".
  await startExercise(id, 'Chunks', 1);
  await endExercise(id, 1);

  expect((await statusOf(id)).algoExecutionStatus).toMatchObject([
    { exerciseId: '0', status: 'Completed' },
    { exerciseId: '1', status: 'Failed', errorType: 'FilmMissing' },
  ]);
});

it('fails one exercise when told to', async () => {
  const id = await start();
  simulatedMovement.failNextExercise('TooDark');
  // The exercises run one after the other, because the failure is used up by the first and must
  // not reach the second.
  for (const place of [0, 1]) {
    await startExercise(id, 'NoUpload', place);
    await endExercise(id, place);
  }
  expect((await statusOf(id)).algoExecutionStatus).toMatchObject([
    { status: 'Failed', errorType: 'TooDark' },
    { status: 'Completed' },
  ]);
});

it('has a result after its time, which only the latest version deletes', async () => {
  // The faked clock stands still between the calls below, so the times add up exactly: 59,000 ms
  // is one second too early, and 1,000 ms more reaches the 60,000 ms of computing.
  vi.useFakeTimers({ toFake: ['Date'] });
  simulatedMovement.setComputing({ takesMs: 60_000 });
  const id = await start();
  await end(id);
  vi.setSystemTime(Date.now() + 59_000);
  expect((await statusOf(id)).sessionStatus).toBe('InProgress');
  expect((await ask(`${RESULTS}/${id}`)).status).toBe(404);

  vi.setSystemTime(Date.now() + 1000);
  expect((await statusOf(id)).sessionStatus).toBe('Completed');
  const { session } = (await ask(`${RESULTS}/${id}`)).answer;
  expect(session.sessionSummary.totalScore).toBeGreaterThan(50);

  // Any change would do here: it raises the version from "v1" to "v2", so the version that was
  // read before is out of date.
  simulatedMovement.changeResult(MAYA, id, { sessionSummary: null });
  const remove = (version: string) =>
    ask(`${RESULTS}/${id}`, { method: 'DELETE', body: { session: { version } } });
  // An old version gives 409 and deletes nothing, the current one deletes, and a repeat finds
  // nothing. The session itself stays known, with the status "Deleted".
  expect((await remove(session.version)).status).toBe(409);
  expect((await remove('v2')).status).toBe(200);
  expect((await remove('v2')).status).toBe(404);
  expect((await statusOf(id)).sessionStatus).toBe('Deleted');
});

it('has no result of what failed, and scores of 0 for who stood still', async () => {
  simulatedMovement.setComputing({ takesMs: 0, fails: true });
  const failed = await start();
  await end(failed);
  expect((await statusOf(failed)).sessionStatus).toBe('Failed');

  simulatedMovement.setComputing({ fails: false, seesMovement: false });
  const still = await start();
  await end(still);
  // Two sessions have ended but just one result is listed, so the failed one left none.
  expect(simulatedMovement.resultsOf(MAYA)).toMatchObject([
    { id: still, sessionSummary: { totalScore: 0, fitnessMetricsScores: { posture: 0 } } },
  ]);
});

/**
 * Collects a year's ids page by page: the token of each answer goes into the header of the next
 * request, until an answer has none. A year without results gives an empty list.
 */
async function readYear(timeString: string, token?: string): Promise<string[]> {
  const query = new URLSearchParams({ period: 'Year', timeString, limit: '25' });
  const { answer } = await ask(`session-data/v2/person/evaluations?${query}`, {
    headers: token ? { paginationToken: token } : {},
  });
  const ids = answer.sessions.map(({ id }: { id: string }) => id);
  const { nextToken } = answer.paginationToken ?? {};
  return nextToken ? [...ids, ...(await readYear(timeString, nextToken))] : ids;
}

it('pages through the years, and takes no token of another one', async () => {
  // With 200 assessments in four years, at least one year has 50 or more, which takes several
  // pages of 25.
  simulatedMovement.addAssessments(MAYA, 200);
  simulatedMovement.addCorrectives(MAYA);
  // The list counts on the current year being 2025. `addAssessments` leaves out the year before
  // last, so 2023 has to be empty.
  const years = ['2025', '2024', '2023', '2022', '2021'];
  const pages = await Promise.all(years.map((year) => readYear(year)));
  expect(pages.map((ids) => ids.length > 0)).toEqual([true, true, false, true, true]);
  const assessments = simulatedMovement
    .resultsOf(MAYA)
    .filter(({ type }) => type === 'VfEvaluation');
  expect(assessments).toHaveLength(200);
  // Years and results both run from the newest to the oldest, so the joined pages must equal the
  // whole list: nothing lost, doubled or out of order, and no corrective sessions among them.
  expect(pages.flat()).toEqual(assessments.map(({ id }) => id));

  // A limit of 1 leaves more of 2024 to read, so the answer has a token to misuse for 2022.
  const first = await ask('session-data/v2/person/evaluations?period=Year&timeString=2024&limit=1');
  const refused = await ask(
    'session-data/v2/person/evaluations?period=Year&timeString=2022&limit=1',
    { headers: { paginationToken: first.answer.paginationToken.nextToken } },
  );
  expect(refused.status).toBe(400);
});

it('marks a day by hand once', async () => {
  const session = {
    dataSource: { type: 'Rivuze', identifier: 'test' },
    dayString: '2025-06-13',
    startTime: '2025-06-13T12:00:00Z',
    endTime: '2025-06-13T12:00:01Z',
    localTimeOffset: 2,
    sessionSummary: { exercises: [] },
  };
  const mark = () =>
    ask('session-data/v1/person/correctives', { method: 'POST', body: { session } });
  // The body is the same both times. The single result at "v1" shows that the second request
  // neither added a day nor counted the version on.
  expect(await mark()).toEqual(await mark());
  expect(simulatedMovement.resultsOf(MAYA)).toMatchObject([
    { creationType: 'Manual', dayString: '2025-06-13', version: 'v1' },
  ]);
});

it('recommends another set of the newest assessment each week', async () => {
  const path = 'recommendations/v1/person/weekly-corrective-set';
  // Without an assessment there is nothing to recommend from.
  expect((await ask(path)).status).toBe(404);
  simulatedMovement.addAssessments(MAYA);
  const first = (await ask(path)).answer.id;

  // This is a Monday. Nothing but the clock has changed since the first question, so a new id
  // shows that the set follows the week.
  vi.useFakeTimers({ now: new Date('2025-06-16T08:00:00+02:00'), toFake: ['Date'] });
  const second = (await ask(path)).answer.id;
  simulatedMovement.moveToNextSet(MAYA);
  const third = (await ask(path)).answer.id;
  // A size of 3 means that no two of the ids are equal.
  expect(new Set([first, second, third]).size).toBe(3);
  expect(simulatedMovement.resultsOf(MAYA)[0]?.sessionSummary).toMatchObject({
    recommendedSets: expect.arrayContaining([expect.objectContaining({ id: third })]),
  });
});

it("merges chunks by their numbers, and writes neither without the key nor at another's place", async () => {
  const folder = 'maya/person-maya/one/take';
  // Written in falling order, and with a 10 because sorting as text would put it before the 2.
  // Only sorting by number gives "1;2;10;".
  for (const place of [10, 2, 1]) await write(`${folder}/${place}`, `${place};`);
  // Lies among the chunks but has no number, so its content must not turn up in the clip.
  await write(`${folder}/metadata.json`, '{}');
  const merge = (destination: string, accountId?: string) =>
    ask('merge-chunks/v1', {
      method: 'POST',
      body: { destination, chunksSource: folder },
      accountId,
    });
  expect((await merge(`${folder}/clip.mp4`)).status).toBe(200);
  expect(storedObjects(`${folder}/clip`)).toMatchObject([{ content: btoa('1;2;10;') }]);

  // The destination is Jonas's own place, but the chunks are Maya's, so reading them is what gets
  // refused.
  expect((await merge('jonas/person-jonas/clip.mp4', 'jonas')).status).toBe(403);
  expect((await write(`${folder}/3`, 'film', 'jonas')).status).toBe(403);
  simulatedMovement.loseStorageKey();
  expect(await (await write(`${folder}/3`, 'film')).json()).toMatchObject({ code: 'KMS' });
});

it('loses everything with the sessions, also a result that was still to come', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  simulatedMovement.addAssessments(MAYA);
  const id = await start();
  await write(`maya/person-maya/${id}/positioning/keypoints.json`, '{}');
  await end(id);
  await startDeletionAs('maya', 'BRASK_SESSIONS');

  // A result that was still being computed must not appear later, so the clock moves on before
  // anything is looked up.
  vi.setSystemTime(Date.now() + 10_000);
  expect(simulatedMovement.resultsOf(MAYA)).toEqual([]);
  expect(simulatedMovement.sessionsOf(MAYA)).toEqual([]);
  expect(storedObjects()).toEqual([]);
});
