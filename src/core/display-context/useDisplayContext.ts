import { useSyncExternalStore } from 'react';
import { shallowEqual } from 'react-redux';

import type { DisplayContext } from './DisplayContext';
import { displayContextSubject } from './displayContextSubject';

let shown: DisplayContext | null = null;

/** Returns the same object as long as no field changes, as every dispatch publishes a new one. */
function getSnapshot(): DisplayContext | null {
  if (!shallowEqual(shown, displayContextSubject.value)) shown = displayContextSubject.value;
  return shown;
}

function subscribe(onChange: () => void): () => void {
  const subscription = displayContextSubject.subscribe(onChange);
  return () => subscription.unsubscribe();
}

/**
 * The display context. Null before the main experience. The screen is redrawn only when a field has
 * changed.
 */
export function useDisplayContext(): DisplayContext | null {
  return useSyncExternalStore(subscribe, getSnapshot);
}
