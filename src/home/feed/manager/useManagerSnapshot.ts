import { useEffect, useSyncExternalStore } from 'react';

import type { ManagerSnapshot } from './ManagerSnapshot';
import type { PresentableDataManager } from './PresentableDataManager';

/** Gives what the manager holds, for a screen that shows it. An idle manager starts to collect. */
export function useManagerSnapshot(manager: PresentableDataManager): ManagerSnapshot {
  const snapshot = useSyncExternalStore(manager.registerForUpdates, manager.getSnapshot);

  useEffect(() => {
    if (snapshot.phase === 'idle') void manager.initialize();
  }, [manager, snapshot.phase]);

  return snapshot;
}
