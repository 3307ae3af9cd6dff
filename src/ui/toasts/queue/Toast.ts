import type { NotificationAnalyticsProps } from '#platform/analytics';
import type { Icon } from '#ui/icons';

export type ToastType = 'default' | 'success' | 'error';

/** A toast's action link. */
export interface TouchableConfiguration {
  touchableText: string;
  onPress: () => void;
  analyticsProps?: NotificationAnalyticsProps;
  /**
   * Whether the action undoes a removal. It also brings back the person's place, so a screen
   * reader's focus moves here. Other actions are only announced, because the work continues
   * elsewhere.
   */
  isUndo?: boolean;
}

export interface Toast {
  /** The toast's id, with which a page can suppress it. It is also part of a metric's name. */
  toastID: string;
  /** The feature that shows the toast. */
  toastCategory: string;
  toastType: ToastType;
  text: string;
  /** The error, if the toast reports a failure. */
  error?: unknown;
  icon?: Icon;
  touchableConfiguration?: TouchableConfiguration;
  testID?: string;
}

export interface QueuedToast extends Toast {
  /** An id that distinguishes two showings of the same toast. */
  entryId: number;
  /** Whether the toast had to wait for another one. */
  hasWaited: boolean;
}

export interface ToastState {
  /** The queue. Its first toast is the visible one. */
  toast: readonly QueuedToast[];
  suppressedToastCategories: ReadonlySet<string>;
  suppressedToastIds: ReadonlySet<string>;
}
