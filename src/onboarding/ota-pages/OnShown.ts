import { useEffect, useEffectEvent } from 'react';

/** Calls back once when it's mounted, however often it's redrawn. */
export function OnShown({ call }: { call: () => void }) {
  const onShown = useEffectEvent(call);
  useEffect(() => onShown(), []);
  return null;
}
