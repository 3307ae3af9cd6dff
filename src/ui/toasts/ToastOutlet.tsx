import { useId, useLayoutEffect } from 'react';
import { BehaviorSubject } from 'rxjs';

import { useBehaviorSubject } from '#platform/utilities';

import { useToastState } from './queue/useToastState';
import { ToastContainer } from './ToastContainer';

/** The ids of open outlets, oldest first. */
const openOutlets = new BehaviorSubject<readonly string[]>([]);

/** The id of the outlet that shows the toasts. Undefined while the page does. */
export function useNewestOutlet(): string | undefined {
  const [outlets] = useBehaviorSubject(openOutlets);
  return outlets.at(-1);
}

/**
 * Shows toasts inside a modal, because the phone draws modals above the page's toasts. Put it last
 * in the modal's window-filling view. It takes over as long as it's mounted. A visible toast moves
 * there for its remaining time.
 */
export function ToastOutlet() {
  const id = useId();
  const { toast } = useToastState();

  useLayoutEffect(() => {
    openOutlets.next([...openOutlets.value, id]);
    return () => openOutlets.next(openOutlets.value.filter((other) => other !== id));
  }, [id]);

  return useNewestOutlet() === id ? <ToastContainer toast={toast} /> : null;
}
