import { useIsPageFocused, usePageEvent } from '#core/navigation';

import { clearFirstCardTimers } from './latencyTimers';

/** Whether the feed is in front. Time on another page doesn't count as time to its first card. */
export function useNavigationEnabled(): boolean {
  usePageEvent('willBlur', clearFirstCardTimers);
  return useIsPageFocused();
}
