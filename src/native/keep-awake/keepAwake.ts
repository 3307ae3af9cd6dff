import { useEffect } from 'react';

import { setKeptAwake } from './setKeptAwake';

// Everything that wants the screen to stay on. The phone has only one switch for that, which stays
// on until the last of them is done.
const holders = new Set<object>();

/** Keeps the screen on until the returned function is called. */
export function keepAwake(): () => void {
  const holder = {};
  holders.add(holder);
  setKeptAwake(true);

  return () => {
    if (holders.delete(holder) && holders.size === 0) setKeptAwake(false);
  };
}

/** Keeps the screen on while the component is shown. */
export function useKeepAwake(isWanted = true): void {
  useEffect(() => (isWanted ? keepAwake() : undefined), [isWanted]);
}
