import { deleteFile, downloadFile, getFileSize, openDirectory } from '#native/files';
import { ArvexKeyVersions, ArvexManagerKeys, BodyModelArtifactClient } from '#platform/artifacts';
import { useAsyncLoader } from '#platform/loading';
import { ONE_MINUTE_MS, timeout } from '#platform/utilities';

type ArvexKey = (typeof ArvexManagerKeys)[keyof typeof ArvexManagerKeys];

const TRIANGLES = ArvexManagerKeys.SM_TRIS_BASISV_KEY;
// The same on both platforms.
const VERSION = ArvexKeyVersions.SM_TRIS_BASISV_VERSION_IOS;

const openPath = async (key: ArvexKey) => `${await openDirectory('bodyModels')}/${key}-${VERSION}`;

export async function findArvexUrl(key: ArvexKey): Promise<string> {
  const url = await new BodyModelArtifactClient().getUrl({ key, metadata: { version: [VERSION] } });
  if (!url) throw new Error(`The service has no ${key} for body models.`);
  return url;
}

let fetching: Promise<string> | undefined;

/** Answers with the file's path, and downloads it if need be. */
export async function fetchArvexAsset(key: ArvexKey): Promise<string> {
  const path = await openPath(key);
  if ((await getFileSize(path)) !== null) return path;

  // A slow download goes on, for the next time.
  await timeout(downloadFile(await findArvexUrl(key), path), ONE_MINUTE_MS);
  return path;
}

/** The path of the triangles that all body models share. It downloads them if need be. */
function checkAndFetchArvexAssets(): Promise<string> {
  fetching ??= fetchArvexAsset(TRIANGLES).finally(() => {
    fetching = undefined;
  });
  return fetching;
}

/** After files made no model: the next one gets the triangles anew, in case they are to blame. */
export async function dropArvexAssets(key: ArvexKey = TRIANGLES): Promise<void> {
  await deleteFile(await openPath(key));
}

/** Undefined while they are on their way, null when they can't be had. */
export function useTriangles(): string | null | undefined {
  const { status, value } = useAsyncLoader(checkAndFetchArvexAssets);
  return status === 'error' ? null : value;
}
