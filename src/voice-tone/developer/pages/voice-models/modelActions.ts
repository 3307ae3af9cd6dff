// Actions for voice models. Each reports its result in an alert, and rejects after a failure.

import { Alert } from 'react-native';

import {
  ARVEX_CONSTS,
  ARVEXModelNames,
  AssetManagerKeys,
  VoiceModelArtifactClient,
} from '#platform/artifacts';
import { Authentication } from '#platform/authentication';
import { createLogger, describeError, withoutQuery } from '#platform/utilities';

import { deleteAsset, doesAssetExist, downloadAsset, getAssetLocation } from './modelStore';

const log = createLogger(ARVEX_CONSTS.LOG_TAG);
const client = new VoiceModelArtifactClient();

const { EMOTION_ASRACO, FIRST_STAGE_VAD, SPEAKER_ID_EMBEDDING_MATCHER } = ARVEXModelNames;
const MODEL = SPEAKER_ID_EMBEDDING_MATCHER;
const MODELS = [MODEL, EMOTION_ASRACO, FIRST_STAGE_VAD];

interface Failure {
  logged: string;
  shown: string;
}

async function telling<Result>(
  { logged, shown }: Failure,
  action: () => Promise<Result>,
): Promise<Result> {
  try {
    return await action();
  } catch (error) {
    log.error(`${logged}, error: ${describeError(error)}`);
    Alert.alert(shown);
    throw error;
  }
}

const noUrl = (model: string): Failure => ({
  logged: `Failed to get ARVEX asset url: ${model}`,
  shown: 'ARVEX asset url NOT retrieved',
});

// The address without its query. That contains a signature, which lets anybody download the file.

export const getUrl = (model: string = MODEL) =>
  telling(noUrl(model), async () => {
    const token = await Authentication.getAccessToken();
    const url = await client.getUrl(AssetManagerKeys.ANDROID_MODELS, model, token);
    if (!url) throw new Error('The service has no such model.');
    Alert.alert(`ARVEX asset url retrieved: ${withoutQuery(url)}`);
    return url;
  });

const download = (model: string, url: string) =>
  telling(
    {
      logged: `Failed to get Coldra asset: ${model}, at url ${withoutQuery(url)}`,
      shown: 'Coldra asset NOT retrieved',
    },
    async () => {
      const path = await downloadAsset(model, url);
      Alert.alert(`Coldra asset retrieved, PATH: ${path}`);
    },
  );

export const getUrlAndDownload = () =>
  telling(noUrl(MODEL), async () => download(MODEL, await getUrl()));

/** Downloads the models one after the other. The first failure ends it. */
export const getUrlsAndDownload = () =>
  telling(
    {
      logged: `Failed to get ARVEX asset url(s): ${MODELS.join(', ')}`,
      shown: 'ARVEX asset url(s) NOT retrieved',
    },
    async () => {
      const found: [model: string, url: string][] = [];
      for (const model of MODELS) found.push([model, await getUrl(model)]);
      for (const [model, url] of found) await download(model, url);
    },
  );

export const checkExistence = () =>
  telling(
    {
      logged: `Failed to check if asset exists: ${MODEL}`,
      shown: 'Failed to check if asset exists',
    },
    async () => Alert.alert(`Does the specified asset exist?: ${await doesAssetExist(MODEL)}`),
  );

export const findLocation = () =>
  telling(
    {
      logged: `Failed to find location of asset: ${MODEL}`,
      shown: 'Failed to find location of asset',
    },
    async () => Alert.alert(`Found location of asset: ${await getAssetLocation(MODEL)}`),
  );

export const deleteModel = () =>
  telling(
    { logged: `Failed to delete asset: ${MODEL}`, shown: 'Failed to delete asset locally' },
    async () => {
      await deleteAsset(MODEL);
      Alert.alert(`Successfully deleted local asset ${MODEL}`);
    },
  );
