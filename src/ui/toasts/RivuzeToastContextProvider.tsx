/*
 * Subscribes to the toast queue, hands its state to descendants through a context, and draws the
 * first toast after the children, so that it comes over them. While an outlet is mounted, that one
 * draws the toast instead.
 */
import { createContext, type ReactNode, useMemo } from 'react';

import { toastApi } from './queue/toastApi';
import { useToastState } from './queue/useToastState';
import { ToastContainer } from './ToastContainer';
import { useNewestOutlet } from './ToastOutlet';

const RivuzeToastContext = createContext({ toastState: toastApi.get() });

export const RivuzeToastConsumer = RivuzeToastContext.Consumer;

/** Shows toasts over its children. Mount it once, inside the provider of the safe area. */
export function RivuzeToastContextProvider({ children }: { children?: ReactNode }) {
  const toastState = useToastState();
  // Stays the same object until the state changes, so other renders don't rerender the consumers.
  const context = useMemo(() => ({ toastState }), [toastState]);
  const isTakenOver = useNewestOutlet() !== undefined;

  return (
    <RivuzeToastContext value={context}>
      {children}
      {!isTakenOver && <ToastContainer toast={toastState.toast} />}
    </RivuzeToastContext>
  );
}
