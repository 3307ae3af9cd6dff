import { useId, useLayoutEffect } from 'react';
import { BehaviorSubject } from 'rxjs';

import { useBehaviorSubject } from '#platform/utilities';

import { useToastState } from './queue/useToastState';
import { ToastContainer } from './ToastContainer';

/** Oldest first. */
const openOutlets = new BehaviorSubject<readonly string[]>([]);

/** The outlet that shows the toasts. None while the page does. */
export function useNewestOutlet(): string | undefined {
  const [outlets] = useBehaviorSubject(openOutlets);
  return outlets.at(-1);
}

/**
 * The phone draws a modal above everything, the page's toasts too. As the last child of a modal's
 * window-filling view, this takes over showing them for as long as it's there. A toast that is on
 * the screen comes along, with the time that it has left.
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
