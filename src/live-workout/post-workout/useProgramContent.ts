import { useCallback } from 'react';

import { useAsyncLoader } from '#platform/loading';
import { WorkoutClient, type ActivitySessionDetailComponents } from '#programs';

/** What the programs know of the workout that was followed. Null without one, and until they answer. */
export function useProgramContent(
  contentId: string | null | undefined,
): ActivitySessionDetailComponents | null {
  const find = useCallback(
    async () => (contentId ? WorkoutClient.getActivitySessionDetailComponents(contentId) : null),
    [contentId],
  );
  return useAsyncLoader(find, null).value;
}
