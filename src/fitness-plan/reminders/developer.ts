import { DateTime } from 'luxon';

import { isPfpEnabled, momentNow, PfpLog } from '#fitness-plan/base';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { createPlannedNotices } from '#platform/notifications';
import { Persons } from '#platform/persons';
import { ONE_SECOND_MS } from '#platform/utilities';

import { toNotice, type ReminderTarget } from './plannedReminders';
import { listReminders } from './rules';
import { isReminderGoal, type PlanSituation, type ReminderGoal } from './rules/PlanSituation';

/**
 * Reminders to try out. They are stored apart from the plan's own, which are regularly replaced.
 */
const trials = createPlannedNotices('pfp-tried-notifications');

/** Invents people who together get every reminder for their goal. */
function imaginePeople(goal: ReminderGoal, userName: string): PlanSituation[] {
  const person = {
    now: momentNow().startOf('day'),
    goal,
    userName,
    weeklyGoal: 4,
    latestWorkoutDay: null,
    hasScanSinceStart: false,
    isTooYoungForScans: false,
  };
  return [
    { ...person, dayInPlan: 1, workoutsThisWeek: 0 },
    ...[1, 8, 15, 22].map((dayInPlan) => ({ ...person, dayInPlan, workoutsThisWeek: 3 })),
  ];
}

/** Shows each reminder for that goal within a minute. */
export async function scheduleNotificationsForGoal(goal: OutcomeGoalTypeEnum): Promise<void> {
  PfpLog.debug(`Scheduling notifications for ${goal} - debug`);
  // The phase decides which reminders there are.
  await isPfpEnabled();
  const userName = (await Persons.getCurrentPersonName()) ?? '';
  const people = isReminderGoal(goal) ? imaginePeople(goal, userName) : [];
  const byText = new Map(
    people.flatMap(listReminders).map((reminder) => [reminder.title + reminder.body, reminder]),
  );

  const types = [...new Set([...byText.values()].map(({ type }) => type))];
  const start = Date.now() + 5 * ONE_SECOND_MS;
  const notices = [...byText.values()].map((reminder) =>
    toNotice({ ...reminder, dueTime: start + types.indexOf(reminder.type) * 3 * ONE_SECOND_MS }),
  );
  await trials.replace((planned) => [...planned, ...notices]);
}

/** Schedules a reminder for testing where a tap leads. */
export async function scheduleLinkCheckNotification(
  target: ReminderTarget,
  time: Date,
): Promise<void> {
  const dueTime = time.getTime();
  PfpLog.debug(
    `Scheduling ${target} link check notification to ${DateTime.fromMillis(dueTime).toISO()}`,
  );
  const check = toNotice({
    type: 'link-check',
    target,
    title: `${target} Link Check`,
    body: `should link to ${target}`,
    dueTime,
  });
  await trials.replace((planned) => [...planned, check]);
}
