import type { ToastState } from './queue/Toast';
import { RivuzeToast } from './RivuzeToast';
import { stayOf } from './toastStay';

/** Draws the head of the queue, over its siblings. */
export function ToastContainer({
  toast: [head],
  isOnPage,
}: Pick<ToastState, 'toast'> & { isOnPage?: boolean }) {
  if (!head) return null;
  return <RivuzeToast key={head.entryId} {...head} stay={stayOf(head)} isOnPage={isOnPage} />;
}
