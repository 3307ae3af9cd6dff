import type { ToastState } from './queue/Toast';
import { RivuzeToast } from './RivuzeToast';
import { stayOf } from './toastStay';

/** Draws the first toast of the queue over its siblings. */
export function ToastContainer({ toast: [head] }: Pick<ToastState, 'toast'>) {
  return head ? <RivuzeToast key={head.entryId} {...head} stay={stayOf(head)} /> : null;
}
