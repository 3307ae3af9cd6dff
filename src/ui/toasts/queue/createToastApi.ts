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

/** Also under another name, which a failure may have got on its way here. */
const isDropped = (error: unknown): boolean =>
  error instanceof Error && (error instanceof AnswerDroppedError || isDropped(error.cause));

/** A queue of toasts. It draws nothing, and none of its operations needs its receiver. */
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

  /** Toasts that are waiting already stay, so no listener is told. */
  function change(suppression: Suppression, how: 'add' | 'delete', name: string) {
    const names = new Set(state[suppression]);
    names[how](name);
    state = { ...state, [suppression]: names };
    return state[suppression];
  }

  return {
    /** A toast that is suppressed is dropped, not kept for later. */
    showToast(toast: Toast, context?: NotificationAnalyticsProps): void {
      // Whose work has failed has left, and whoever is there now hasn't asked for anything.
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

    /** Returns what takes the listener off again. */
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
