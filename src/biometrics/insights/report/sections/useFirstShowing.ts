/*
 * Runs a callback from an effect that only mounting triggers.
 */
import { useEffect, useEffectEvent } from 'react';

export function useFirstShowing(report: () => void): void {
  const onShown = useEffectEvent(report);
  useEffect(() => onShown(), []);
}
