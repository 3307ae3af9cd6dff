import { useEffect, useState } from 'react';

import { createLogger, describeError } from '#platform/utilities';
import { WorkoutClient, type ActivitySessionDetailComponents } from '#programs';

const log = createLogger('PostWorkoutSummary');

interface Answer {
  contentId: string;
  content: ActivitySessionDetailComponents;
}

/** What the programs know of the workout that was followed. Null without one, and until they answer. */
export function useProgramContent(
  contentId: string | null | undefined,
): ActivitySessionDetailComponents | null {
  const [answer, setAnswer] = useState<Answer>();

  useEffect(() => {
    if (!contentId) return undefined;
    let isWanted = true;
    WorkoutClient.getActivitySessionDetailComponents(contentId).then(
      (content) => {
        if (isWanted) setAnswer({ contentId, content });
      },
      (error: unknown) => log.warn(`The program's workout isn't known: ${describeError(error)}`),
    );
    return () => {
      isWanted = false;
    };
  }, [contentId]);

  return answer && answer.contentId === contentId ? answer.content : null;
}
