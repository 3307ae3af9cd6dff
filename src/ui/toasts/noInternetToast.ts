import { useEffect } from 'react';

import { useIsPageFocused } from '#core/navigation';

import { toastApi } from './queue/toastApi';

/** Shown when somebody pulls a page while the phone is offline. */
export const NO_INTERNET_TOAST_ID = 'homepage-no-internet-toast';

// The next page may come before the last has gone, which then must not undo what that one did.
let messagesInFront = 0;

/** For a message that says it on the page itself: while it's in front, that toast doesn't repeat it. */
export function useTellsNoInternet(isTold: boolean): void {
  const isFocused = useIsPageFocused();

  useEffect(() => {
    if (!isTold || !isFocused) return undefined;
    messagesInFront += 1;
    toastApi.suppressToastById(NO_INTERNET_TOAST_ID);
    return () => {
      messagesInFront -= 1;
      if (messagesInFront === 0) toastApi.unsuppressToastByID(NO_INTERNET_TOAST_ID);
    };
  }, [isTold, isFocused]);
}
