import { useEffect, useState } from 'react';

import { useIsPageFocused } from '#core/navigation';

export type VideoStatus = 'loading' | 'ready' | 'unavailable';

/** A video starts over when its page is left: it has no player there, and loads again on return. */
export function useVideoStatus(resetToggle: () => void) {
  const isFocused = useIsPageFocused();
  const [status, setStatus] = useState<VideoStatus>('loading');
  if (!isFocused && status !== 'loading') setStatus('loading');

  const hasStopped = status !== 'ready';
  useEffect(() => {
    if (hasStopped) resetToggle();
  }, [hasStopped, resetToggle]);

  return [status, setStatus] as const;
}
