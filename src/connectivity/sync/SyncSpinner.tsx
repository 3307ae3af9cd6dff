/*
 * Shows the spinner while a sync runs and the caller's view otherwise. Without such a view,
 * nothing is drawn between syncs.
 */
import type { ReactNode } from 'react';

import { useIsSyncing } from '#connectivity/sync-state';
import { SyncSpinnerView } from '#ui/loading';

interface SyncSpinnerProps {
  /** What shows in the spinner's place between syncs. */
  notSyncingView?: ReactNode;
  size?: number;
}

export function SyncSpinner({ notSyncingView, size }: SyncSpinnerProps): ReactNode {
  const isSyncing = useIsSyncing();
  return isSyncing ? <SyncSpinnerView size={size} /> : notSyncingView;
}
