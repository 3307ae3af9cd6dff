import { useMemo, useSyncExternalStore } from 'react';

import { useAskAgain } from '#platform/loading';
import { onInternetReachable, useReturnToForeground } from '#platform/utilities';

import {
  onPersonNameForgotten,
  peekPersonName,
  restorePersonName,
  subscribeToPersonNameChange,
} from './personName';

function followName(redraw: () => void): () => void {
  const stops = [
    subscribeToPersonNameChange(redraw),
    onPersonNameForgotten(() => {
      redraw();
      restorePersonName();
    }),
    onInternetReachable(restorePersonName),
  ];
  restorePersonName();
  return () => stops.forEach((stop) => stop());
}

/** The current person's name, or null while it isn't known. A missing or old one is loaded. */
export function usePerson(): [person: { name: string | null }] {
  const name = useSyncExternalStore(followName, peekPersonName);
  useAskAgain(name === null ? 'failed' : undefined, restorePersonName);
  useReturnToForeground(restorePersonName);
  return useMemo(() => [{ name }], [name]);
}
