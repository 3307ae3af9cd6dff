import { useEffect, useEffectEvent } from 'react';

/** Calls back once when it appears, however often it is redrawn. */
export function OnShown({ call }: { call: () => void }) {
  const onShown = useEffectEvent(call);
  useEffect(() => onShown(), []);
  return null;
}
