import { useCallback } from 'react';

import { useAsyncLoader } from '#platform/loading';
import { WorkoutClient, type ActivitySessionDetailComponents } from '#programs';

/**
 * The program's workout that the person followed. Null if there is none, and until the programs
 * have answered.
 */
export function useProgramContent(
  contentId: string | null | undefined,
): ActivitySessionDetailComponents | null {
  const find = useCallback(
    async () => (contentId ? WorkoutClient.getActivitySessionDetailComponents(contentId) : null),
    [contentId],
  );
  return useAsyncLoader(find, null).value;
}
