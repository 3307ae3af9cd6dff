import { useEffect, useEffectEvent, useRef } from 'react';

import { useIsAttended } from '#core/navigation';

/**
 * Calls the latest `listener` when the person returns to the page, either from another page or from
 * outside the application. Use it for data that can change on another page or another phone.
 */
export function useReturn(listener: () => void): void {
  const isAttended = useIsAttended();
  const wasAttended = useRef(true);
  const onReturn = useEffectEvent(listener);

  useEffect(() => {
    if (isAttended && !wasAttended.current) onReturn();
    wasAttended.current = isAttended;
  }, [isAttended]);
}
