import { createDeepLinkingURIFromPageNameAndProps as linkTo } from '#core/navigation';
import { StorageKey } from '#fitness-plan/base';
import { createPlannedNotices, type PlannedNotice } from '#platform/notifications';

/** The page that a tap opens. */
export type ReminderTarget = 'BODY_SCAN' | 'MOVEMENT_ASSESSMENT' | 'FITNESS_HUB_PAGE';

export interface Reminder {
  type: string;
  target: ReminderTarget;
  title: string;
  body: string;
  /** When the reminder is due, in epoch milliseconds. */
  dueTime: number;
}

export const plannedReminders = createPlannedNotices(StorageKey.pfpScheduledNotifications);

const linkOf = (target: ReminderTarget): string =>
  target === 'FITNESS_HUB_PAGE'
    ? linkTo('main', 'hub', 'FitnessHubPage')
    : linkTo('main', 'hub', 'PFPNotificationArrivalPage', { notificationAction: target });

export const toNotice = ({ target, ...reminder }: Reminder): PlannedNotice => ({
  ...reminder,
  uri: linkOf(target),
  notificationDomain: 'PFP',
  notificationCategory: target === 'FITNESS_HUB_PAGE' ? 'workout_cta' : 'assessment_cta',
});
