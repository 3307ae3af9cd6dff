import { useSyncExternalStore } from 'react';
import { shallowEqual } from 'react-redux';

import type { DisplayContext } from './DisplayContext';
import { displayContextSubject } from './displayContextSubject';

let shown: DisplayContext | null = null;

/** The same object for as long as no field changes, though every dispatch publishes a new one. */
function getSnapshot(): DisplayContext | null {
  if (!shallowEqual(shown, displayContextSubject.value)) shown = displayContextSubject.value;
  return shown;
}

function subscribe(onChange: () => void): () => void {
  const subscription = displayContextSubject.subscribe(onChange);
  return () => subscription.unsubscribe();
}

/** Null before the main experience. The screen is drawn again only when a field has changed. */
export function useDisplayContext(): DisplayContext | null {
  return useSyncExternalStore(subscribe, getSnapshot);
}
