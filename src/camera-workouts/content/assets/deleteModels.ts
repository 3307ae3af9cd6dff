import { fileSystem } from '#camera-workouts/base';
import type { HostedAssets } from '#camera-workouts/slice';
import { AiwLogger } from '#camera-workouts/vocabulary';
import { describeError, filterMap } from '#platform/utilities';

/**
 * Deletes models that the phone can't use, although they were downloaded correctly. The next
 * workout loads them again. Never rejects.
 */
export async function deleteModels(models: HostedAssets): Promise<void> {
  const paths = filterMap([...models.values()], ({ localUri }) => localUri);
  try {
    await Promise.all(paths.map(fileSystem.unlink));
  } catch (error) {
    AiwLogger.error(`Damaged models stay: ${describeError(error)}`);
  }
}
