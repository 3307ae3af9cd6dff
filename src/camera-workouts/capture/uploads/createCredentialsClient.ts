/*
 * Requests credentials for uploading one item or a group of items. A request waits for the
 * network, gets the user type and the owner's token, posts them, and then checks the shape of the
 * answer. A wrapper around it chooses the metric for the item, and logs and rethrows errors. For a
 * group, the requests run side by side, and a failure only means that the item is missing from the
 * resulting map.
 */
import * as v from 'valibot';

import {
  getDataIngestionDomain,
  remoteConfig,
  type AlgoIngestionMetrics,
  type BaseServices,
  type MetricClients,
} from '#camera-workouts/base';
import { waitForNetwork } from '#camera-workouts/content';
import { rememberWorkoutOwner, type IngestionFileName } from '#camera-workouts/vocabulary';
import { Authentication } from '#platform/authentication';
import {
  describeError,
  fetchWithTimeoutAndRetry,
  ONE_SECOND_MS,
  timeout,
} from '#platform/utilities';

import { formatTime } from './metadata';

/**
 * The Record type demands an entry for each file name, so a name that is added to
 * IngestionFileName without a metric here doesn't compile.
 */
const AlgoIngestionFileNamesToMetrics: Readonly<Record<IngestionFileName, AlgoIngestionMetrics>> = {
  videoSequencing: 'VideoSequencingCredentialsObtained',
  exerciseAdaption: 'ExerciseAdaptionCredentialsObtained',
  interactivePws: 'InteractivePWSCredentialsObtained',
  poseExtractor: 'PoseExtractorCredentialsObtained',
  repCount: 'RepCountCredentialsObtained',
  errorDetection: 'ErrorDetectionCredentialsObtained',
  exerciseOrchestrator: 'ExerciseOrchestratorCredentialsObtained',
  autoPause: 'AutoPauseCredentialsObtained',
  exerciseMetadata: 'ExerciseMetadataCredentialsObtained',
  exerciseVideo: 'ExerciseVideoCredentialsObtained',
  keypoints: 'KeypointsCredentialsObtained',
  positioningOrchestrator: 'PositioningOrchestratorCredentialsObtained',
  positioningMetadata: 'PositioningMetadataCredentialsObtained',
  positioningVideo: 'PositioningVideoCredentialsObtained',
};

/**
 * An empty text is refused just like a missing one, so an answer with a blank bucket counts as
 * invalid.
 */
const Text = v.pipe(v.string(), v.nonEmpty());

/** All fields are passed on to the phone's storage module. */
const Answer = v.object({
  credentials: v.looseObject({ accessKeyId: Text, secretAccessKey: Text, sessionToken: Text }),
  temporary: v.looseObject({ region: Text, bucket: Text, key: Text }),
});

/** Where to upload an item, with its credentials. */
export type ItemAccess = v.InferOutput<typeof Answer>;
export type ItemAccesses = ReadonlyMap<IngestionFileName, ItemAccess>;

/**
 * Used twice for a request: as the timeout given to the fetch, and again for reading the body of
 * its response.
 */
const ATTEMPT_LIMIT_MS = 5 * ONE_SECOND_MS;

export interface CredentialsServices extends Pick<
  BaseServices,
  'logger' | 'sessionMetadata' | 'signal'
> {
  metrics: Pick<MetricClients, 'client'>;
  /** Returns the type of user: a tester, or anybody else. */
  getUserType: () => Promise<string>;
}

/** Requests the credentials for each item. They belong to the person who is training. */
export function createCredentialsClient({
  logger: log,
  metrics: { client },
  sessionMetadata: { sessionId, sessionStartTime },
  signal,
  getUserType,
}: CredentialsServices) {
  // Runs when the client is created, not with the first request, so the owner is known before
  // anybody else can sign in during the uploads.
  const owner = rememberWorkoutOwner();

  /** Returns the owner's token, as any other would upload their data to somebody else's storage. */
  async function getOwnersToken(): Promise<string> {
    const token = await Authentication.getAccessToken();
    // The order matters: the owner is checked after the token has arrived. If it were checked
    // first, somebody else could sign in during the wait, and the token would be theirs.
    if (owner.isThere()) return token;
    const personId = await owner.personId;
    // There is no fallback to the token of the person who is signed in now. Without an owner the
    // request fails, and the item isn't uploaded.
    if (!personId) throw new Error('The workout belongs to nobody');
    return Authentication.getAccessTokenForPerson(personId);
  }

  async function getUploadCredentials(
    itemId: IngestionFileName,
    instanceId?: string,
  ): Promise<ItemAccess> {
    log.debug(`Getting upload credentials for file ${itemId}`);
    // Without this, a short loss of the network would use up all attempts.
    await waitForNetwork(signal);
    const userType = await getUserType();
    // Taken after the other waits, so that little time passes between getting the token and
    // sending it.
    const token = await getOwnersToken();

    const config = remoteConfig.current;
    const { domain, apiKey } = getDataIngestionDomain();
    // The instance id is sent under the name exerciseId. If it's undefined or empty, the field is
    // left out, as spreading such a value adds nothing.
    const response = await fetchWithTimeoutAndRetry({
      url: `${config.INGESTION_AIW_HTTP_INGESTION_PROTOCOL}//${domain}${config.INGESTION_OBTAIN_CREDENTIALS_PATH}`,
      requestInit: {
        method: 'POST',
        headers: { 'Content-Type': 'application/json', map: token, 'x-api-key': apiKey },
        body: JSON.stringify({
          sessionId,
          sessionStartTime: formatTime(sessionStartTime),
          itemId,
          domain: config.INGESTION_CREDENTIALS_WAI_DOMAIN,
          userType,
          sessionType: config.INGESTION_WAI_SESSION_TYPE,
          ...(instanceId && { exerciseId: instanceId }),
        }),
      },
      timeoutMillis: ATTEMPT_LIMIT_MS,
      maxAttempts: config.FETCH_DEFAULT_MAXIMUM_ATTEMPTS,
      bailOnExit: false,
    });
    // Errors are replaced here, as their messages would contain the credentials.
    const answer: unknown = await timeout(response.json(), ATTEMPT_LIMIT_MS).catch(() => null);
    // A body that is slow or isn't JSON has become null by now and fails this check. safeParse
    // returns its issues instead of throwing them. Fields that the schema doesn't list are kept
    // inside `credentials` and `temporary`, but dropped beside them.
    const { success, output } = v.safeParse(Answer, answer);
    if (success) return output;
    // Counted under a name of its own, so that a malformed answer can be told from a request that
    // failed.
    client.recordFailure('InvalidCredentialsResponse');
    throw new Error('The answer holds no credentials');
  }

  async function getCredentialsAndRecordMetrics(
    itemId: IngestionFileName,
    instanceId?: string,
  ): Promise<ItemAccess> {
    const metric = AlgoIngestionFileNamesToMetrics[itemId];
    try {
      return await client.successAndTimeDecorateAsync(metric, getUploadCredentials)(
        itemId,
        instanceId,
      );
    } catch (error) {
      log.error(`Failed while requesting credentials, ${metric}, error: ${describeError(error)}`);
      // Rethrown, as the callers differ in what they do: the uploader skips the item, while
      // getFilesCredentials leaves it out of its map.
      throw error;
    }
  }

  return {
    getCredentialsAndRecordMetrics,

    /** Requests the credentials for all files at once. Files without any are left out. */
    async getFilesCredentials(
      itemIds: readonly IngestionFileName[],
      instanceId: string,
    ): Promise<ItemAccesses> {
      log.debug(`getting temporary upload credentials for files ${itemIds.join()}`);
      const accesses = new Map<IngestionFileName, ItemAccess>();
      // Each request handles its own rejection, so one failure doesn't end the wait for the
      // others: if one of three fails, the map holds two. Entries are in the order in which the
      // answers came, not in that of itemIds.
      await Promise.all(
        itemIds.map((itemId) =>
          getCredentialsAndRecordMetrics(itemId, instanceId).then(
            (access) => accesses.set(itemId, access),
            () => log.error(`Failed to obtain credentials for file ${itemId}`),
          ),
        ),
      );
      return accesses;
    },
  };
}
