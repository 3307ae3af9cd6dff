import { useEffect } from 'react';

import { useIsPageFocused } from '#core/navigation';

import { toastApi } from './queue/toastApi';

/** The id of the toast that shows after a refresh while the phone is offline. */
export const NO_INTERNET_TOAST_ID = 'homepage-no-internet-toast';

// The next page may appear before the last has gone, which then must not undo the next one's
// setting.
let messagesInFront = 0;

/** Suppresses that toast while a message on the page in front already says the same. */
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
