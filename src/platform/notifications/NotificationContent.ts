/**
 * Data that the application gets back when a notification is opened. To open a page: `{ type:
 * 'deeplinking', payload: { uri } }`.
 */
export interface NotificationInfo {
  type?: string;
  payload?: object;
  [field: string]: unknown;
}

export interface NotificationContent {
  title: string;
  body: string;
  /** The notification's data. A text is the old form, which is dropped with a warning. */
  notificationInfo?: NotificationInfo | string | null;
}
