import { useEffect, useEffectEvent, useRef } from 'react';

import { useIsAttended } from '#core/navigation';

/**
 * For what changes elsewhere too, on another page or another phone: calls the latest `listener` when
 * the person is back at the page, be it from another one or from outside the application.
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
