import { DateTime } from 'luxon';

import { describeError } from '#platform/utilities';
import { getLabDomain, handleRiDezError, type HealthSessionInstance } from '#programs/base';
import { completedHealthSessionsDao, createHealthSession } from '#programs/data';

import { CALLER_ID } from '../recipePage';

interface CompletedRecipe {
  contentId: string;
  contentVersion: string;
  startTime: DateTime;
}

/** Records that the person has made the recipe. If that fails, they are told, and it rejects. */
export async function createRecipeHealthSession({
  contentId,
  contentVersion,
  startTime,
}: CompletedRecipe): Promise<HealthSessionInstance> {
  const { lifetime } = getLabDomain();
  try {
    const session = await createHealthSession(CALLER_ID, {
      contentId,
      contentVersion,
      contentType: 'RECIPE',
      userTimeZone: DateTime.now().zoneName,
      startDateTime: startTime.toJSDate().toISOString(),
    });
    completedHealthSessionsDao.refreshDataFromCloud(CALLER_ID).catch(() => {});
    return session;
  } catch (error) {
    // The person may have changed meanwhile.
    if (getLabDomain().lifetime === lifetime) {
      await handleRiDezError({
        internalErrorMessage: `Failed to create health session for completed recipe: ${describeError(error)}`,
        displayTextKey: 'ridez_recipe_health_session_error',
        showNoInternetToast: true,
      });
    }
    throw error;
  }
}
