import { createPlannedNotices } from '#platform/notifications';

/** Reminders of the correctives. Only earlier releases have planned any. */
const notices = createPlannedNotices('brask-scheduled-adherence-notifications');

export const deleteAllScheduledNotifications = (): Promise<void> => notices.withdrawAll();
