/*
 * Hands out credentials with which a person's device can store one workout item, and lists what
 * has been stored. The route checks key, token and question in that order, then builds the object
 * key from account, person, session, exercise and item. `storedItems` takes such keys apart again,
 * so both have to agree on the order of the parts. Uploads themselves go to the object storage and
 * don't pass through here.
 */
import * as v from 'valibot';

import { simulatedState } from '#simulator/state';

import { json, Refusal } from '../serving/answers';
import { changesNothing } from '../serving/changes';
import { requirePerson, requireToken } from '../serving/credentials';
import { readBody } from '../serving/readBody';
import type { Service } from '../serving/Service';
import { issueToken } from '../tokens';
import { carryOutDeletions, whenDeleted } from './healthData/slices/dataDeletion';
import { credentialsForItem, workoutBucket } from './objectStorage/buckets';
import { deleteObjects, storedObjects } from './objectStorage/objectStore';

const HOST = 'workout-ingestion.simulated.test';
/**
 * One hour.
 */
const CREDENTIALS_LAST_MS = 3_600_000;

/** A key for each stage of the service. */
const KEYS = {
  workoutIngestionAlphaApiKey: 'simulatedWorkoutIngestionKeyOfStageAlpha',
  workoutIngestionBetaApiKey: 'simulatedWorkoutIngestionKeyOfStageBeta0',
  workoutIngestionApiKey: 'simulatedWorkoutIngestionKeyOfProduction',
};

const refused = simulatedState<readonly string[]>('cloud.workoutIngestion.refused', () => []);

const storedItems = (personId: string) =>
  storedObjects().flatMap(({ bucket, key, size, timesWritten }) => {
    // The key "maya/person-maya/<session>/one/exerciseVideo" gives the owner "person-maya" and the
    // path "one", "exerciseVideo". The account at the front is skipped.
    const [, owner, sessionId = '', ...path] = key.split('/');
    if (bucket !== workoutBucket.name || owner !== personId) return [];
    // The item is the last part, with or without an exercise before it. Reversed, it comes first,
    // and `exerciseId` is undefined if the path has only one part.
    const [itemId = '', exerciseId] = path.toReversed();
    return [{ sessionId, exerciseId, itemId, key, size, timesWritten }];
  });

whenDeleted('ALL_DATA', (personId) =>
  storedItems(personId).forEach(({ key }) => deleteObjects(key)),
);

export const simulatedWorkoutIngestion = {
  refusedItems: refused.get,
  /**
   * Refuses credentials for these items from now on, such as "exerciseVideo". Without any, it
   * refuses none.
   */
  refuseItems: (...itemIds: string[]) => refused.set(itemIds),
  /** The person's uploaded workout data, in the order in which it came. */
  uploadsOf(personId: string) {
    // Has to come before the listing, so that uploads removed by a deletion aren't reported.
    carryOutDeletions();
    return storedItems(personId);
  },
};

/**
 * Allows letters, digits, "_" and "-", at least one. A slash would add a part to the object key,
 * and `storedItems` would then read it wrongly.
 */
const Name = v.pipe(v.string(), v.regex(/^[\w-]+$/));

/** A question with any other field is refused. */
const Question = v.strictObject({
  sessionId: v.pipe(v.string(), v.uuid()),
  sessionStartTime: v.pipe(v.string(), v.isoTimestamp(), v.endsWith('Z')),
  itemId: Name,
  domain: v.literal('wai'),
  userType: v.pipe(v.string(), v.nonEmpty()),
  sessionType: v.literal('WAISession'),
  exerciseId: v.optional(Name),
});

/** Lets the results and films of a camera workout into the storage, item by item. */
export const workoutIngestion = {
  host: HOST,
  settings: {
    workoutIngestionAlphaHost: HOST,
    workoutIngestionBetaHost: HOST,
    workoutIngestionHost: HOST,
    ...KEYS,
  },
  promises: {
    'POST /v1/mobile/credentials': {
      credentials: { accessKeyId: true, secretAccessKey: true, sessionToken: true },
      temporary: { region: true, bucket: true, key: true },
    },
  },
  routes: {
    'POST /v1/mobile/credentials': async (request) => {
      // The method is POST, but asking for credentials stores nothing. Without this mark, a
      // successful answer would count as a change.
      changesNothing(request);
      const key = request.headers.get('x-api-key');
      if (!key) throw new Refusal(401, 'The request has no key.');
      // The key of any stage will do, since all stages share this host.
      if (!Object.values(KEYS).includes(key)) throw new Refusal(403, 'The key is not valid.');
      const token = request.headers.get('map');
      const person = requirePerson(token);
      // `requirePerson` returns the person without the account, so the claims are read once more
      // for its id.
      const { accountId } = requireToken(token, 'person');

      const { sessionId, exerciseId, itemId } = await readBody(request, Question);
      // Comes after the body has been checked, so a malformed question gets 400 and not this 403.
      if (refused.get().includes(itemId)) throw new Refusal(403, `"${itemId}" is not taken.`);

      // Drops a missing `exerciseId`, which would otherwise leave an empty part between two
      // slashes. The key then has four parts instead of five.
      const path = [accountId, person.id, sessionId, exerciseId, itemId].filter(Boolean).join('/');
      // Counted from now, however soon the person's own token expires.
      const expiresAt = Date.now() + CREDENTIALS_LAST_MS;
      const { region, name: bucket } = workoutBucket;
      return json({
        credentials: credentialsForItem(
          path,
          issueToken({ kind: 'account', accountId, expiresAt }),
        ),
        temporary: { region, bucket, key: path },
      });
    },
  },
} satisfies Service;
