import { useEffect, useState } from 'react';

import { isPfpEnabled, isPfpVersionAtLeast } from '#fitness-plan';
import { createLogger, describeError } from '#platform/utilities';

const log = createLogger('PostWorkoutSummary');

/** Whether the summary takes the place of a session's page: from the plan's third phase on. */
async function shouldUsePostWorkoutSummaryPage(): Promise<boolean> {
  try {
    return (await isPfpEnabled()) && (await isPfpVersionAtLeast('BETA 3'));
  } catch (error) {
    log.warn(`The plan's phase isn't known: ${describeError(error)}`);
    return false;
  }
}

/** The same for a screen: false until the answer is there. */
export function usePostWorkoutSummaryPage(): boolean {
  const [isUsed, setIsUsed] = useState(false);
  useEffect(() => {
    void shouldUsePostWorkoutSummaryPage().then(setIsUsed);
  }, []);
  return isUsed;
}
