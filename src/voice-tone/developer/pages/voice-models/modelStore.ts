// Voice models that were downloaded to the phone, one file for each name.

import { deleteFile, downloadFile, getFileSize, openDirectory } from '#native/files';
import { DirNames } from '#platform/artifacts';
import { ONE_MINUTE_MS, timeout } from '#platform/utilities';

const DIRECTORY = [DirNames.DOMAIN_FOLDER_NAME, DirNames.ASSET_DELIVERY, DirNames.ASSETS].join('/');

const openPath = async (modelName: string) => `${await openDirectory(DIRECTORY)}/${modelName}`;

/** Downloads a model, and answers its file's path. */
export async function downloadAsset(modelName: string, url: string): Promise<string> {
  const path = await openPath(modelName);
  await timeout(downloadFile(url, path), ONE_MINUTE_MS);
  return path;
}

export const doesAssetExist = async (modelName: string): Promise<boolean> =>
  (await getFileSize(await openPath(modelName))) !== null;

/** The path of a model's file. Rejects when there is none. */
export async function getAssetLocation(modelName: string): Promise<string> {
  if (!(await doesAssetExist(modelName))) throw new Error(`${modelName} was not downloaded.`);
  return openPath(modelName);
}

export const deleteAsset = async (modelName: string): Promise<void> =>
  deleteFile(await openPath(modelName));
