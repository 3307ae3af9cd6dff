import type { BaseServices, MetricClients } from '#camera-workouts/base';
import { describeError } from '#platform/utilities';

interface Services extends Pick<BaseServices, 'logger' | 'fileSystem'> {
  metrics: Pick<MetricClients, 'client'>;
}

/**
 * Deletes clips. It's no error if one is already gone. Never rejects: clips that stay are deleted
 * before the next workout.
 */
export function createClipRemover({ logger: log, metrics: { client }, fileSystem }: Services) {
  const unlink = client.successAndTimeDecorateAsync(
    'IngestionRemoveRecordedVideo',
    fileSystem.unlink,
  );
  return async function removeRecordedFile(path: string): Promise<void> {
    log.debug(`Removing recorded video: ${path}`);
    try {
      await unlink(path);
    } catch (error) {
      log.error(`Error while removing video file at ${path}: ${describeError(error)}`);
    }
  };
}
