import { setHealthSessionClient } from '#programs/health-sessions';

import { setWorkoutClient } from './WorkoutClient';

const loadData = () => import('#programs/data');

/**
 * Sets the clients through which other domains reach the programs. The requests load with their
 * first call.
 */
export function fillClients(): void {
  setWorkoutClient({
    getActivitySessionDetailComponents: async (contentId) =>
      (await loadData()).getActivitySessionDetailPage(contentId),
  });
  setHealthSessionClient({
    createHealthSessionInstance: async (_detailPageType, request) =>
      (await loadData()).completeHealthSession(request),
  });
}
