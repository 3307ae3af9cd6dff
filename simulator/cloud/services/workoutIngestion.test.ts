/*
 * Checks the route that hands out upload credentials for workout items, from the request through
 * to the object storage. `ask` sends a valid question as the person Maya, and each test changes
 * only the part it is about.
 */
import { beforeEach, expect, it } from 'vitest';

import { AiwCloudStorageV2 } from '#native';
import { simulatedPhone } from '#simulator/phone';

import { issueToken, simulatedCloud, simulatedSettings, simulatedWorkoutIngestion } from '../index';

const { workoutIngestionHost, workoutIngestionApiKey } = simulatedSettings;
const SESSION = '0b2a6a51-9c0e-4a51-8c0b-3f1f9d1c7e42';

/**
 * Fields in `change` replace the valid ones or add to them. The token lasts a minute from the
 * call.
 */
const ask = (change: object = {}, key = workoutIngestionApiKey) =>
  simulatedCloud.handle(
    new Request(`https://${workoutIngestionHost}/v1/mobile/credentials`, {
      method: 'POST',
      headers: {
        map: issueToken({
          kind: 'person',
          accountId: 'maya',
          personId: 'person-maya',
          expiresAt: Date.now() + 60_000,
        }),
        'x-api-key': key,
      },
      body: JSON.stringify({
        sessionId: SESSION,
        sessionStartTime: '2025-06-13T13:00:00.000Z',
        itemId: 'exerciseVideo',
        domain: 'wai',
        userType: 'beta',
        sessionType: 'WAISession',
        exerciseId: 'one',
        ...change,
      }),
    }),
  );

beforeEach(() => simulatedPhone.reset({ signedIn: true }));

it('gives credentials with which that item is stored, and no other', async () => {
  const { credentials, temporary } = await (await ask()).json();
  const upload = (key: string) =>
    AiwCloudStorageV2.uploadText(credentials, { ...temporary, key }, 'application/json', '{}', {});

  await upload(temporary.key);
  // One more character makes it another key, which the credentials don't cover.
  await expect(upload(`${temporary.key}2`)).rejects.toThrow('HTTP_403');
  // The size is 2 because the uploaded text is "{}".
  expect(simulatedWorkoutIngestion.uploadsOf('person-maya')).toMatchObject([
    { sessionId: SESSION, exerciseId: 'one', itemId: 'exerciseVideo', size: 2, timesWritten: 1 },
  ]);
});

// An undefined `exerciseId` vanishes in `JSON.stringify`, so that row tests a question without the
// field, whereas an empty one is refused.
it.each([
  [{ itemId: '../secret' }, 400],
  [{ sessionStartTime: '2025-06-13' }, 400],
  [{ exerciseId: '' }, 400],
  [{ somethingElse: 1 }, 400],
  [{ exerciseId: undefined, itemId: 'videoSequencing' }, 200],
  [{ itemId: 'repCount' }, 403],
])('answers %j with %i', async (change, status) => {
  simulatedWorkoutIngestion.refuseItems('repCount');
  expect((await ask(change)).status).toBe(status);
  // A wrong key gives 403 even where the body alone would give 400, because the key is checked
  // before the body is read.
  expect((await ask(change, 'another')).status).toBe(403);
});
