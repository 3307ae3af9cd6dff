import { type NotificationAnalyticsProps, sendNotificationLogEvent } from '#platform/analytics';
import { AnswerDroppedError } from '#platform/authentication';
import { createMetrics, DEVICE_PIVOTS, sanitizeMetricString } from '#platform/metrics';

import type { Toast, ToastState } from './Toast';

type InitialState = Partial<Omit<ToastState, 'toast'> & { toast: readonly Toast[] }>;
type Listener = (state: ToastState) => void;
type Suppression = 'suppressedToastCategories' | 'suppressedToastIds';

const toastMetrics = createMetrics({
  serviceName: 'Notifications',
  metrics: { showToast: [] },
  pivots: DEVICE_PIVOTS,
});

/**
 * Whether an answer was dropped because the person has changed. The error may have got another name
 * on its way here.
 */
const isDropped = (error: unknown): boolean =>
  error instanceof Error && (error instanceof AnswerDroppedError || isDropped(error.cause));

/**
 * Creates a queue of toasts. It draws nothing, and its functions can be used without their object.
 */
export function createToastApi(initial: InitialState = {}) {
  const listeners = new Set<Listener>();
  let lastEntryId = 0;
  const toEntry = (toast: Toast, placesAhead: number) => ({
    ...toast,
    entryId: (lastEntryId += 1),
    hasWaited: placesAhead > 0,
  });

  let state: ToastState = {
    toast: initial.toast?.map(toEntry) ?? [],
    suppressedToastCategories: initial.suppressedToastCategories ?? new Set(),
    suppressedToastIds: initial.suppressedToastIds ?? new Set(),
  };

  function setQueue(toast: ToastState['toast']) {
    state = { ...state, toast };
    for (const listener of Array.from(listeners)) listener(state);
  }

  /**
   * Changes the suppressed toasts. Those that are already waiting stay, so no listener is called.
   */
  function change(suppression: Suppression, how: 'add' | 'delete', name: string) {
    const names = new Set(state[suppression]);
    names[how](name);
    state = { ...state, [suppression]: names };
    return state[suppression];
  }

  return {
    /** Adds a toast to the queue. A suppressed one is dropped, and not kept for later. */
    showToast(toast: Toast, context?: NotificationAnalyticsProps): void {
      // The failed work was for an earlier person, so the present one needs no message.
      if (isDropped(toast.error)) return;
      if (state.suppressedToastCategories.has(toast.toastCategory)) return;
      if (state.suppressedToastIds.has(toast.toastID)) return;

      setQueue([...state.toast, toEntry(toast, state.toast.length)]);
      toastMetrics.recordCounter('showToast', 'Count');
      toastMetrics.recordCounter('showToast', sanitizeMetricString(`${toast.toastID}.Count`));
      sendNotificationLogEvent({
        ...context,
        notificationType: 'TOAST',
        notificationAction: 'SUBMITTED',
      });
    },
    pop: () => setQueue(state.toast.slice(1)),
    get: () => state,

    /** Adds a listener. Returns a function that removes it. */
    registerChangeListener(listener: Listener): () => void {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },

    suppressToastByCategory: (category: string) =>
      change('suppressedToastCategories', 'add', category),
    unsupressToastByCategory: (category: string) =>
      change('suppressedToastCategories', 'delete', category),
    suppressToastById: (id: string) => change('suppressedToastIds', 'add', id),
    unsuppressToastByID: (id: string) => change('suppressedToastIds', 'delete', id),
  };
}
