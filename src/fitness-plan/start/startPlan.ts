import { getCurrentAppExperience } from '#core/navigation';
import { dispatch, subscribe } from '#core/store';
import { getPfpDomain, pfpActionCreators, type PFPDomainState } from '#fitness-plan';
import {
  followMeasurements,
  initializeIsIntakeInProgress,
  sendWaitingPlanWorkouts,
  updateIsIntakeInProgress,
} from '#fitness-plan/actions';
import { fgsClient, getTZ, isPfpEnabled, PfpLog } from '#fitness-plan/base';
import { fetchAllPfpData, fetchPFPDataIfOutdated, isWithoutPlan } from '#fitness-plan/data';
import { askForPlan, doesUserHaveActivePlan } from '#fitness-plan/enrolment';
import {
  cancelAllNotifications,
  syncAndScheduleStateBasedNotifications,
} from '#fitness-plan/reminders';
import { requestFeedReload } from '#home/feed';
import { onAppStateChange } from '#native';
import { createPersonMemory } from '#platform/authentication';
import { NativeNotifications } from '#platform/notifications';
import { describeError, onInternetReachable } from '#platform/utilities';

import { initializePfpPhase } from '../hub/data/initializePfpPhase';
import { sendFitnessEnrollmentChanges } from '../plan/enrolmentMessages';

/**
 * Runs a step and logs its failure. The other steps still run, and the failed one is tried again on
 * the next occasion.
 */
async function attempt(what: string, step: () => Promise<unknown>): Promise<void> {
  try {
    await step();
  } catch (error) {
    PfpLog.warn(`${what}: ${describeError(error)}`);
  }
}

const isHubPrepared = createPersonMemory(() => false);

/**
 * Prepares the hub for the person's phase. While the plan is off, its gate may not have answered.
 */
async function prepareHub(): Promise<void> {
  await initializePfpPhase();
  isHubPrepared.set(await isPfpEnabled());
}

const tryToPrepareHub = () => attempt("The plan's phase isn't known", prepareHub);

/** The phone's time zone and permission when the reminders were last planned, if there were any. */
const reminderBasis = createPersonMemory<string | undefined>(() => undefined);

const getReminderBasis = async (): Promise<string> =>
  `${getTZ()} ${await NativeNotifications.getNotificationAuthorizationStatus()}`;

async function planReminders(): Promise<void> {
  // The person no longer has the feature, so their plan isn't followed.
  if (!(await isPfpEnabled())) return cancelAllNotifications();
  // A plan that is made later may have been refused its reminders.
  reminderBasis.set(await getReminderBasis());
  if ((await askForPlan()) !== 'active') return undefined;
  // This doesn't ask for permission, as the first start on a new phone shows home, and nobody there
  // has asked for reminders.
  await syncAndScheduleStateBasedNotifications({ mayAsk: false });
  return undefined;
}

/**
 * Plans the reminders again after a flight, as they would still come by the former time zone, and
 * when the person has allowed them.
 */
async function followReminderBasis(): Promise<void> {
  const basis = reminderBasis.get();
  if (basis && basis !== (await getReminderBasis())) await planReminders();
}

const tryToPlanReminders = (step = planReminders) =>
  attempt("The plan's reminders are not planned", step);

const countWaiting = () =>
  attempt('What was done for the plan still waits', sendWaitingPlanWorkouts);

async function loadAll(): Promise<void> {
  await Promise.all([
    tryToPrepareHub(),
    attempt("The intake's state can't be read", initializeIsIntakeInProgress),
    fetchAllPfpData(),
  ]);
  await countWaiting();
  await tryToPlanReminders();
}

/** Loads missing data and those of an earlier day. It costs nothing when everything is there. */
export async function refreshPlan(): Promise<void> {
  const wasOff = !isHubPrepared.get();
  await tryToPrepareHub();
  if (wasOff && isHubPrepared.get()) {
    await loadAll();
    requestFeedReload({ domain: 'PFP' });
    return;
  }
  const isNew = await fetchPFPDataIfOutdated();
  await countWaiting();
  await tryToPlanReminders(isNew ? planReminders : followReminderBasis);
}

const cancelReminders = () => attempt("The plan's reminders still stand", cancelAllNotifications);

const endIntake = () => attempt('The intake seems to go on', () => updateIsIntakeInProgress(false));

/**
 * A text that changes with the data on which home's cards depend. Undefined while they aren't
 * known.
 */
function describePlan({ latestPlan, fitnessProgram }: PFPDomainState): string | undefined {
  if (latestPlan === undefined && fitnessProgram === undefined) return undefined;
  return [
    latestPlan?.startDate,
    latestPlan?.status,
    fitnessProgram?.startDate,
    fitnessProgram?.status.endState,
  ].join();
}

/**
 * Updates the reminders and home's cards when the plan begins or ends, wherever that was noticed.
 * It may end by itself, or change on another phone.
 */
function followPlan(): void {
  let before = getPfpDomain();
  // Home's cards may already have found out that the plan has ended.
  if (isWithoutPlan(before)) void cancelReminders();
  subscribe(() => {
    const now = getPfpDomain();
    if (now === before) return;
    const hasEnded = isWithoutPlan(now) && !isWithoutPlan(before);
    const description = describePlan(now);
    const known = describePlan(before);
    before = now;
    // People with a plan have finished the intake, however they have left it.
    if (now.miscFlags.isIntakeInProgress && doesUserHaveActivePlan(now)) void endIntake();
    if (hasEnded) void cancelReminders();
    if (description === undefined || description === known) return;
    // The first known state is no change: home loads its cards anyway.
    if (known !== undefined) requestFeedReload({ domain: 'PFP' });
  });
}

let isFollowing = false;

/**
 * Call it for each change of person, from the application's start on. It cancels the reminders of
 * the person before. The next one's follow when their plan is known: at once, unless home has yet
 * to start it.
 */
export async function startWithNextPerson(): Promise<void> {
  await cancelReminders();
  if (isFollowing && getCurrentAppExperience() === 'TopLevelHomeTabBarFeed') await loadAll();
}

function followOnce(): void {
  if (isFollowing) return;
  isFollowing = true;
  followPlan();
  followMeasurements();
  sendFitnessEnrollmentChanges();
  // After a start without a network, this loads the plan as soon as there is one.
  onInternetReachable(() => void refreshPlan());
  onAppStateChange((state) => {
    if (state === 'active') void refreshPlan();
  });
}

/** Starts the plan's part of the main experience, when home shows its figures. */
export async function startPlan(): Promise<void> {
  followOnce();
  await attempt("The testers' programme isn't known", fgsClient.fetchQaDebugFeaturesEnabled);
  await loadAll();
}

/**
 * Clears the plan after somebody has signed out. What the phone stores of them is deleted with the
 * other domains' records.
 */
export async function forgetPlan(): Promise<void> {
  dispatch(pfpActionCreators.initialize());
  await cancelAllNotifications();
}
