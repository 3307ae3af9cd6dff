import { momentNow } from '#fitness-plan/base';
import {
  cancelAllNotifications,
  debugLogNotificationsSummary,
  scheduleLinkCheckNotification,
  scheduleNotificationsForGoal,
  syncAndScheduleStateBasedNotifications,
} from '#fitness-plan/reminders';

import { AnswerButtons } from './AnswerButtons';
import { GOALS } from './goals';

const CHECK_DELAY = { seconds: 5 };
const TARGETS = ['BODY_SCAN', 'MOVEMENT_ASSESSMENT', 'FITNESS_HUB_PAGE'] as const;

const QUESTIONS = {
  'Plan the reminders anew': syncAndScheduleStateBasedNotifications,
  'Cancel all reminders': cancelAllNotifications,
  'Log all reminders': debugLogNotificationsSummary,
  ...Object.fromEntries(
    GOALS.map((goal) => [
      `Show the reminders of ${goal}`,
      () => scheduleNotificationsForGoal(goal),
    ]),
  ),
  ...Object.fromEntries(
    TARGETS.map((target) => [
      `Try the link to ${target}`,
      () => scheduleLinkCheckNotification(target, momentNow().plus(CHECK_DELAY).toJSDate()),
    ]),
  ),
};

export const NotificationButtons = () => <AnswerButtons questions={QUESTIONS} />;
