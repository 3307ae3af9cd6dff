import { DateTime } from 'luxon';
import { useRef, useState } from 'react';

import { createRecipeHealthSession } from './createRecipeHealthSession';

type Completion = 'none' | 'on its way' | 'done';

/** Marks the recipe as done, only once while its page is open. */
export function useCompleteRecipe() {
  const [completion, setCompletion] = useState<Completion>('none');
  // The start time is kept for another try: if only the answer was lost, the same time is the same
  // session.
  const startTime = useRef<DateTime>(undefined);

  async function complete(contentId: string, contentVersion: string) {
    startTime.current ??= DateTime.now();
    setCompletion('on its way');
    try {
      await createRecipeHealthSession({
        contentId,
        contentVersion,
        startTime: startTime.current,
      });
      setCompletion('done');
    } catch {
      // The person has been told, and can try again.
      setCompletion('none');
    }
  }

  return { completion, complete };
}
