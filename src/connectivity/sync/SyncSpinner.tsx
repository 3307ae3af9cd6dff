import type { ReactNode } from 'react';

import { shouldSyncSpinnerShowing, useSyncState } from '#connectivity/sync-state';
import { SyncSpinnerView } from '#ui/loading';

interface SyncSpinnerProps {
  /** What stands there between syncs. */
  notSyncingView?: ReactNode;
  size?: number;
}

export function SyncSpinner({ notSyncingView, size }: SyncSpinnerProps): ReactNode {
  const isSyncing = shouldSyncSpinnerShowing(useSyncState());
  return isSyncing ? <SyncSpinnerView size={size} /> : notSyncingView;
}
