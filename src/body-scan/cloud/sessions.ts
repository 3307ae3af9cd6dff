import * as v from 'valibot';

import { getRivuzeDataSource } from '#connectivity/profile';
import { IdenzaAuthentication, nativeFetch, type TwirlCameraMetadata } from '#native';
import { Authentication } from '#platform/authentication';
import {
  createLogger,
  DEFAULT_NON_ARVEX_TIMEOUT_MILLIS,
  monotonicNow,
  NonTimeout,
  parseJson,
  timeout,
} from '#platform/utilities';

import { fetchRemoteConfig, type ScanUserMetadata } from '../common';
import { reach, requireSuccess } from './failures';
import { fetchEasIdenzaPool } from './identityPool';
import {
  BodyScanResult,
  EphemeralAssetStorage,
  type SessionAssets,
  type SessionExperiments,
  type SessionStatus,
} from './types';

const log = createLogger('VbcSessions');

/** As `fetch`, with a line in the log that tells nothing of the person. */
async function clientLoggedFetch(url: string, init: RequestInit): Promise<Response> {
  const startedAt = monotonicNow();
  const end = (outcome: string) =>
    log.info(`${init.method}: ${outcome} after ${Math.round(monotonicNow() - startedAt)} ms`);
  try {
    const response = await nativeFetch(url, init);
    end(`status ${response.status}`);
    return response;
  } catch (error) {
    end('no answer');
    throw error;
  }
}

async function addressOf(sessionId: string): Promise<string> {
  const { orchestratorEndpoint } = await fetchRemoteConfig();
  return `${orchestratorEndpoint}/${encodeURIComponent(sessionId)}`;
}

interface SessionRequest {
  method: 'POST' | 'PATCH';
  /** Follows the session's address. */
  path?: string;
  getBody: () => object | Promise<object>;
  limitMs?: number;
}

/** The answer's text. */
async function send(
  sessionId: string,
  { method, path = '', getBody, limitMs = DEFAULT_NON_ARVEX_TIMEOUT_MILLIS }: SessionRequest,
): Promise<string> {
  const exchange = async () => {
    const body = JSON.stringify(await getBody());
    const headers = {
      Map: await Authentication.getAccessToken(),
      'Content-Type': 'application/json; charset=utf-8',
    };
    const url = `${await addressOf(sessionId)}${path}`;
    const response = await clientLoggedFetch(url, { method, headers, body });
    return { response, text: await response.text() };
  };
  const { response, text } = await reach(() => timeout(exchange(), limitMs));
  requireSuccess(response);
  return text;
}

function read<Answer>(text: string, schema: v.GenericSchema<unknown, Answer>): Answer {
  const answer = parseJson(text, schema);
  if (answer === undefined) throw new Error("The session service's answer can't be read.");
  return answer;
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
  const answer = await send(sessionId, {
    method: 'POST',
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
  return read(answer, Creation).ephemeral_asset_storage;
}

export async function amend(
  sessionId: string,
  assets: SessionAssets,
  sessionStatus?: SessionStatus,
): Promise<void> {
  await send(sessionId, { method: 'PATCH', getBody: () => ({ assets, sessionStatus }) });
}

/** With its files. Deleting a session that is gone succeeds. */
export async function deleteVbcSession(sessionId: string): Promise<void> {
  const headers = { Map: await Authentication.getAccessToken() };
  const ask = async () => nativeFetch(await addressOf(sessionId), { method: 'DELETE', headers });
  requireSuccess(await reach(() => timeout(ask(), DEFAULT_NON_ARVEX_TIMEOUT_MILLIS)));
}

/** It takes long, and has no time limit of its own. Asked again, it answers the same. */
export async function processWithBodyModelTexture(
  sessionId: string,
  photos: SessionAssets,
  person: ScanUserMetadata,
  detectionType: 'H2K' | 'Full',
): Promise<BodyScanResult> {
  const userMetadata = describePerson(person);
  const answer = await send(sessionId, {
    method: 'POST',
    path: '/body-model-texture',
    getBody: () => ({ assets: photos, userMetadata, detectionType }),
    limitMs: NonTimeout,
  });
  return read(answer, BodyScanResult);
}

/** All that the camera tells of a picture: how it saw, and how the phone stood. */
export const buildAssetMetadataShapeFromCameraMetadata = (metadata: TwirlCameraMetadata): object =>
  metadata;
