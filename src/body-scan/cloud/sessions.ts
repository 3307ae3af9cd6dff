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
  /** Follows the session's address. */
  path?: string;
  getBody?: () => object | Promise<object>;
  /** Without it nobody reads the answer's body. */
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

/** What the service and the scan's record call the person's build. */
export function toUserMetadata({ sex, age, heightInCm, weightInKg }: ScanUserMetadata) {
  if (!sex) throw new Error("A scan can't be computed without the person's sex.");
  return {
    sex: sex === 'female' ? 'Female' : 'Male',
    ageInYears: age,
    heightMeters: heightInCm / 100,
    weightKg: weightInKg,
  } as const;
}

/** The estimate builds on the ethnicity, too. */
const describePerson = (person: ScanUserMetadata) => ({
  ...toUserMetadata(person),
  ethnicity: person.ethnicity,
});

const Creation = v.object({ ephemeral_asset_storage: EphemeralAssetStorage });

/** Begins a session, and answers where its files go. */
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

/** With its files. Deleting a session that is gone succeeds. */
export async function deleteVbcSession(sessionId: string): Promise<void> {
  await askSession(sessionId, { name: 'deleteBodyScanSession', method: 'DELETE' });
}

/** It takes long, and has no time limit of its own. Asked again, it answers the same. */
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

/** All that the camera tells of a picture: how it saw, and how the phone stood. */
export const buildAssetMetadataShapeFromCameraMetadata = (metadata: TwirlCameraMetadata): object =>
  metadata;
