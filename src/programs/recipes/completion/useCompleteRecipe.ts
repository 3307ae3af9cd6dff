import { DateTime } from 'luxon';
import { useRef, useState } from 'react';

import { createRecipeHealthSession } from './createRecipeHealthSession';

type Completion = 'none' | 'on its way' | 'done';

/** Marks the recipe as done: once, as long as its page is open. */
export function useCompleteRecipe() {
  const [completion, setCompletion] = useState<Completion>('none');
  // The service may have it although its answer was lost. The same time again is the same session.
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
      // The person has read so, and can try again.
      setCompletion('none');
    }
  }

  return { completion, complete };
}
