import { fromUint8Array } from 'js-base64';

import { simulatedState } from '#simulator/state';

/** How long the storage keeps objects: it is only for data on its way. */
const LIFETIME_MS = 24 * 3_600_000;

interface ObjectPlace {
  bucket: string;
  /** The object's key. It begins with the id of the account that may write and read it. */
  key: string;
}

interface StoredObject extends ObjectPlace {
  contentType: string;
  /** The size in bytes. */
  size: number;
  /** The content in Base64. */
  content: string;
  writtenAt: number;
  /** How often the object was written. More than once means that it was sent again. */
  timesWritten: number;
}

const objects = simulatedState<readonly StoredObject[]>('cloud.objectStorage.objects', () => []);

/** The objects whose keys begin with this prefix, in the order in which they were first written. */
export function storedObjects(prefix = ''): readonly StoredObject[] {
  const eldest = Date.now() - LIFETIME_MS;
  return objects.get().filter(({ key, writtenAt }) => key.startsWith(prefix) && writtenAt > eldest);
}

export function findObject({ bucket, key }: ObjectPlace): StoredObject | undefined {
  return storedObjects(key).find((one) => one.bucket === bucket && one.key === key);
}

export function putObject(
  { bucket, key }: ObjectPlace,
  bytes: Uint8Array,
  contentType: string,
): void {
  const known = findObject({ bucket, key });
  const written: StoredObject = {
    bucket,
    key,
    contentType,
    size: bytes.length,
    content: fromUint8Array(bytes),
    writtenAt: Date.now(),
    timesWritten: (known?.timesWritten ?? 0) + 1,
  };
  const all = storedObjects();
  objects.set(known ? all.map((one) => (one === known ? written : one)) : [...all, written]);
}

export function deleteObjects(prefix: string): void {
  objects.update((all) => all.filter(({ key }) => !key.startsWith(prefix)));
}
