import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';

// Not built yet: no reminder is planned.

/** Plans the reminders anew if a plan runs, and takes all back if none does. Never rejects. */
export const syncAndScheduleStateBasedNotifications = async (): Promise<void> => {};

/** Rejects when the list of planned reminders can't be read or kept. */
export const cancelAllNotifications = async (): Promise<void> => {};

/** Asks the person once, if they haven't chosen yet. */
export const authorizeNotifications = async (): Promise<boolean> => false;

// For developers.

export const scheduleNotificationsForGoal = async (_goal: OutcomeGoalTypeEnum): Promise<void> => {};
export const scheduleLinkCheckNotification = async (
  _target: 'BODY_SCAN' | 'MOVEMENT_ASSESSMENT' | 'FITNESS_HUB_PAGE',
  _time: Date,
): Promise<void> => {};
export const debugLogNotificationsSummary = async (): Promise<void> => {};
