import * as v from 'valibot';

import { getRivuzeDataSource } from '#connectivity/profile';
import { IdenzaAuthentication, type TwirlCameraMetadata } from '#native';
import { createPersonCheck } from '#platform/authentication';
import { apiToImplementation } from '#platform/signed-requests';
import { DEFAULT_NON_ARVEX_TIMEOUT_MILLIS, NonTimeout, timeout } from '#platform/utilities';

import { fetchRemoteConfig, type ScanUserMetadata } from '../common';
import { reach, withoutRepeating } from './failures';
import { fetchEasIdenzaPool } from './identityPool';
import {
  BodyScanResult,
  EphemeralAssetStorage,
  type SessionAssets,
  type SessionExperiments,
  type SessionStatus,
} from './types';

interface SessionRequest<Answer> {
  name: string;
  method: 'POST' | 'PATCH' | 'DELETE';
  /** The path after the session's address. */
  path?: string;
  getBody?: () => object | Promise<object>;
  /** Without this schema, the answer's body isn't read. */
  answer?: v.GenericSchema<unknown, Answer>;
  limitMs?: number;
}

const headers = { 'content-type': 'application/json; charset=utf-8' };

async function askSession<Answer = void>(
  sessionId: string,
  { path = '', getBody, limitMs, ...operation }: SessionRequest<Answer>,
): Promise<Answer> {
  const ensureSamePerson = createPersonCheck();
  const prepare = async () => ({
    endpoint: (await fetchRemoteConfig()).orchestratorEndpoint,
    body: getBody && JSON.stringify(await getBody()),
  });
  const { endpoint, body } = await reach(() =>
    timeout(prepare(), DEFAULT_NON_ARVEX_TIMEOUT_MILLIS),
  );
  ensureSamePerson();

  const ask = apiToImplementation(
    {
      ...operation,
      ...withoutRepeating,
      path: `/${encodeURIComponent(sessionId)}${path}`,
      onArgs: () => (body ? { body, headers } : {}),
      getTimeLimitMs: limitMs === undefined ? undefined : () => limitMs,
    },
    endpoint,
    'VbcSessions',
  );
  return ask('bodyScan');
}

/** Gives the person's data in the form that the service and the scan's record use. */
export function toUserMetadata({ sex, age, heightInCm, weightInKg }: ScanUserMetadata) {
  if (!sex) throw new Error("A scan can't be computed without the person's sex.");
  return {
    sex: sex === 'female' ? 'Female' : 'Male',
    ageInYears: age,
    heightMeters: heightInCm / 100,
    weightKg: weightInKg,
  } as const;
}

/** Describes the person. The ethnicity is included, as the estimate depends on it. */
const describePerson = (person: ScanUserMetadata) => ({
  ...toUserMetadata(person),
  ethnicity: person.ethnicity,
});

const Creation = v.object({ ephemeral_asset_storage: EphemeralAssetStorage });

/** Creates a session. Resolves with the places for its files. */
export async function create(
  sessionId: string,
  person: ScanUserMetadata,
  experiments: Promise<SessionExperiments>,
): Promise<EphemeralAssetStorage> {
  const userMetadata = describePerson(person);
  const { ephemeral_asset_storage: storage } = await askSession(sessionId, {
    name: 'createBodyScanSession',
    method: 'POST',
    answer: Creation,
    async getBody() {
      const { idenzaPoolId, idenzaPoolRegion } = await fetchEasIdenzaPool();
      return {
        idenza_identity_id: await IdenzaAuthentication.getEphemeralIdenzaId(
          idenzaPoolId,
          idenzaPoolRegion,
        ),
        sourceMetadata: {
          ...getRivuzeDataSource().softwareMetadata,
          experiments: await experiments,
        },
        userMetadata,
      };
    },
  });
  return storage;
}

export async function amend(
  sessionId: string,
  assets: SessionAssets,
  sessionStatus?: SessionStatus,
): Promise<void> {
  await askSession(sessionId, {
    name: 'amendBodyScanSession',
    method: 'PATCH',
    getBody: () => ({ assets, sessionStatus }),
  });
}

/** Deletes a session with its files. If it's gone already, that's a success. */
export async function deleteVbcSession(sessionId: string): Promise<void> {
  await askSession(sessionId, { name: 'deleteBodyScanSession', method: 'DELETE' });
}

/**
 * Asks for the result. This takes long, and has no time limit of its own. Asking again gives the
 * same result.
 */
export async function processWithBodyModelTexture(
  sessionId: string,
  photos: SessionAssets,
  person: ScanUserMetadata,
  detectionType: 'H2K' | 'Full',
): Promise<BodyScanResult> {
  const userMetadata = describePerson(person);
  return askSession(sessionId, {
    name: 'computeBodyScan',
    method: 'POST',
    path: '/body-model-texture',
    answer: BodyScanResult,
    getBody: () => ({ assets: photos, userMetadata, detectionType }),
    limitMs: NonTimeout,
  });
}

/** Gives all that the camera reports about a picture: its settings, and how the phone stood. */
export const buildAssetMetadataShapeFromCameraMetadata = (metadata: TwirlCameraMetadata): object =>
  metadata;
