/**
 * What the application gets back when a notice is opened. To open a page:
 * `{ type: 'deeplinking', payload: { uri } }`.
 */
export interface NotificationInfo {
  type?: string;
  payload?: object;
  [field: string]: unknown;
}

export interface NotificationContent {
  title: string;
  body: string;
  /** A text is the old form: it is dropped, with a warning. */
  notificationInfo?: NotificationInfo | string | null;
}
