import { useEffect } from 'react';
import { BehaviorSubject } from 'rxjs';

import { useIsPageFocused } from '#core/navigation';
import { useBehaviorSubject } from '#platform/utilities';

/** How many pages in front have one. The next may come before the last has gone. */
const backButtonsInFront = new BehaviorSubject(0);

/** For the button at a header's left end: no toast covers it while its page is in front. */
export function useKeepsToastsAside(): void {
  const isFocused = useIsPageFocused();

  useEffect(() => {
    if (!isFocused) return undefined;
    backButtonsInFront.next(backButtonsInFront.value + 1);
    return () => backButtonsInFront.next(backButtonsInFront.value - 1);
  }, [isFocused]);
}

export function useIsBackButtonInFront(): boolean {
  const [count] = useBehaviorSubject(backButtonsInFront);
  return count > 0;
}
