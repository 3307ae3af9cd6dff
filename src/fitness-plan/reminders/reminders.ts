import { DateTime } from 'luxon';

import { metricsRecordFailure, metricsRecordSuccess, PfpLog } from '#fitness-plan/base';
import { askForPlan } from '#fitness-plan/enrolment';
import { describeError } from '#platform/utilities';

import { areNotificationsUndecided, authorizeNotifications } from './authorizeNotifications';
import { plannedReminders, toNotice } from './plannedReminders';
import { loadPlanSituation, readPlanSituation } from './readPlanSituation';
import { getReminderRules, listReminders } from './rules';

const METHOD = 'Fitness-SyncAndScheduledNotifications';

/** Cancels all planned reminders. Rejects when their list can't be read or stored. */
export async function cancelAllNotifications(): Promise<void> {
  await plannedReminders.withdrawAll();
  PfpLog.info('Deleted all scheduled notifications.');
}

/**
 * Replaces the reminders that belong to the person's phase. Others stay until their time has
 * passed, but for those of an earlier release, of which only the time is known.
 */
const replaceReminders = (isAllowed: boolean): Promise<void> =>
  plannedReminders.replace(async (planned) => {
    // The plan may have ended since, or belong to somebody else.
    const situation = await readPlanSituation();
    if (!situation) return undefined;

    const rules = getReminderRules();
    const others = planned.filter(({ type }) => type !== undefined && !Object.hasOwn(rules, type));
    const reminders = isAllowed ? listReminders(situation).map(toNotice) : [];
    PfpLog.debug(`Planned reminders: ${planned.length} before, ${reminders.length} now`);
    return [...others, ...reminders];
  });

async function planAnew(mayAsk: boolean): Promise<void> {
  const answer = await askForPlan();
  if (answer === 'none') await cancelAllNotifications();
  if (answer !== 'active') return;

  await loadPlanSituation();
  // This comes before the reminders are replaced, as the person may take their time to answer, and
  // a cancellation mustn't wait for that.
  const isAllowed =
    (mayAsk || !(await areNotificationsUndecided())) && (await authorizeNotifications());
  await replaceReminders(isAllowed);
  metricsRecordSuccess(METHOD);
}

/**
 * Plans the reminders again if a plan runs, and cancels them if none does. It never rejects. It may
 * ask the person for permission, and doesn't wait for the answer.
 */
export async function syncAndScheduleStateBasedNotifications({
  mayAsk = true,
} = {}): Promise<void> {
  planAnew(mayAsk).catch((error: unknown) => {
    PfpLog.error(`Sync and scheduled notifications failed: ${describeError(error)}`);
    metricsRecordFailure(METHOD);
  });
}

/**
 * Asks for permission to remind when the plan's own page opens. The plan may have been made on
 * another phone, and this one has never asked. It never rejects.
 */
export async function offerReminders(): Promise<void> {
  const isUndecided = await areNotificationsUndecided().catch(() => false);
  if (isUndecided) await syncAndScheduleStateBasedNotifications();
}

export async function debugLogNotificationsSummary(): Promise<void> {
  try {
    const lines = (await plannedReminders.read()).map(({ dueTime, type, title, body, id }) => {
      const date = DateTime.fromMillis(dueTime).toFormat('dd/MM HH:mm');
      return `Date: ${date};  Type: ${type};  Title: "${title}";  Body: "${body}";  Id: "${id}"`;
    });
    PfpLog.debug(
      `--- Logging summary of PFP notifications ---\n${JSON.stringify(lines, undefined, 4)}`,
    );
  } catch (error) {
    PfpLog.error(`The planned reminders can't be read: ${describeError(error)}`);
  }
}
