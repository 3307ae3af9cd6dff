import { fileSystem } from '#camera-workouts/base';
import type { HostedAssets } from '#camera-workouts/slice';
import { AiwLogger } from '#camera-workouts/vocabulary';
import { describeError, filterMap } from '#platform/utilities';

/**
 * For models that the phone refuses although their files came as the service has them: the next workout
 * fetches them anew. Never rejects.
 */
export async function deleteModels(models: HostedAssets): Promise<void> {
  const paths = filterMap([...models.values()], ({ localUri }) => localUri);
  try {
    await Promise.all(paths.map(fileSystem.unlink));
  } catch (error) {
    AiwLogger.error(`Damaged models stay: ${describeError(error)}`);
  }
}
