import type { AiwCloudStorageModule, CloudStorageCredentials, CloudStoragePlace } from '#native';
import { simulatedState } from '#simulator/state';

import { nativeError } from '../bridge/nativeError';
import { onKill } from '../bridge/runningApplication';
import { simulateModule } from '../bridge/simulateModule';
import { fileAt } from '../modules/files/fileStore';
import { type Content, contentOf, sendObject } from './sendObject';

/** Whether the uploader is in use, and so can be released. */
const isAwake = simulatedState('phone.workoutStorage', () => true, { fleeting: true });

/** Uploads one item, and answers with its size. */
export async function sendItem(
  credentials: CloudStorageCredentials,
  { region, bucket, key }: CloudStoragePlace,
  content: Content,
): Promise<number> {
  await sendObject({ credentials, settings: { region, bucket, sseKeyId: '' }, key }, content);
  const { body } = content;
  return typeof body === 'string' ? new TextEncoder().encode(body).length : body.length;
}

async function upload(...item: Parameters<typeof sendItem>) {
  isAwake.set(true);
  return { objectSize: await sendItem(...item) };
}

simulateModule<AiwCloudStorageModule>('AiwCloudStorageV2', {
  uploadText: async (credentials, place, type, body) => upload(credentials, place, { type, body }),
  async uploadLocalFile(credentials, place, path) {
    const file = fileAt(path.replace(/^file:\/\//, ''));
    const { objectSize } = await upload(credentials, place, {
      type: 'video/mp4',
      body: contentOf(file),
    });
    // For a film, the name of what it shows is sent instead of its content, and is shorter.
    return { objectSize: objectSize && file.size };
  },
  async dispose() {
    if (!isAwake.get()) throw nativeError('RELEASED');
    isAwake.set(false);
  },
});

onKill(() => isAwake.set(true));
