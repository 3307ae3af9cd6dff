import type { NotificationAnalyticsProps } from '#platform/analytics';
import type { Icon } from '#ui/icons';

export type ToastType = 'default' | 'success' | 'error';

/** A toast's action link. */
export interface TouchableConfiguration {
  touchableText: string;
  onPress: () => void;
  analyticsProps?: NotificationAnalyticsProps;
  /**
   * It brings back what the person has just removed, and with it the place where they were: a screen
   * reader's focus goes on here. Any other action is only said, since work goes on elsewhere.
   */
  isUndo?: boolean;
}

export interface Toast {
  /** By this a page can hold the message back. It is also part of a metric's name. */
  toastID: string;
  /** The feature that raises it. */
  toastCategory: string;
  toastType: ToastType;
  text: string;
  /** For a toast that tells of a failure: what was thrown. */
  error?: unknown;
  icon?: Icon;
  touchableConfiguration?: TouchableConfiguration;
  testID?: string;
}

export interface QueuedToast extends Toast {
  /** Tells two showings of one toast apart. */
  entryId: number;
  /** Another one was on the screen when it was raised. */
  hasWaited: boolean;
}

export interface ToastState {
  /** The first is the one on the screen. */
  toast: readonly QueuedToast[];
  suppressedToastCategories: ReadonlySet<string>;
  suppressedToastIds: ReadonlySet<string>;
}
