import { deleteFile, downloadFile, getFileSize, openDirectory } from '#native/files';
import { ArvexKeyVersions, ArvexManagerKeys, BodyModelArtifactClient } from '#platform/artifacts';
import { useAsyncLoader } from '#platform/loading';
import { ONE_MINUTE_MS, timeout } from '#platform/utilities';

type ArvexKey = (typeof ArvexManagerKeys)[keyof typeof ArvexManagerKeys];

const TRIANGLES = ArvexManagerKeys.SM_TRIS_BASISV_KEY;
// This version works on both platforms.
const VERSION = ArvexKeyVersions.SM_TRIS_BASISV_VERSION_IOS;

const openPath = async (key: ArvexKey) => `${await openDirectory('bodyModels')}/${key}-${VERSION}`;

export async function findArvexUrl(key: ArvexKey): Promise<string> {
  const url = await new BodyModelArtifactClient().getUrl({ key, metadata: { version: [VERSION] } });
  if (!url) throw new Error(`The service has no ${key} for body models.`);
  return url;
}

let fetching: Promise<string> | undefined;

/** Gives the file's path, after downloading it if necessary. */
export async function fetchArvexAsset(key: ArvexKey): Promise<string> {
  const path = await openPath(key);
  if ((await getFileSize(path)) !== null) return path;

  // A slow download goes on, and helps the next time.
  await timeout(downloadFile(await findArvexUrl(key), path), ONE_MINUTE_MS);
  return path;
}

/**
 * Gives the path of the triangles that all body models share, after downloading them if necessary.
 */
function checkAndFetchArvexAssets(): Promise<string> {
  fetching ??= fetchArvexAsset(TRIANGLES).finally(() => {
    fetching = undefined;
  });
  return fetching;
}

/**
 * Deletes the triangles after a model has failed, in case they are broken. The next model downloads
 * them again.
 */
export async function dropArvexAssets(key: ArvexKey = TRIANGLES): Promise<void> {
  await deleteFile(await openPath(key));
}

/**
 * Gives the path of the triangles. Undefined while they are loading, and null if that has failed.
 */
export function useTriangles(): string | null | undefined {
  const { status, value } = useAsyncLoader(checkAndFetchArvexAssets);
  return status === 'error' ? null : value;
}
