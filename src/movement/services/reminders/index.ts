/** Those that remind of the correctives. */
export const deleteAllScheduledNotifications = async (): Promise<void> => {};
