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
import { initializeDebugEndpointsConfig } from '#fitness-plan/service';
import { requestFeedReload } from '#home/feed';
import { onAppStateChange } from '#native';
import { createPersonMemory } from '#platform/authentication';
import { describeError, onInternetReachable } from '#platform/utilities';

import { initializePfpPhase } from '../hub/data/initializePfpPhase';
import { sendFitnessEnrollmentChanges } from '../plan/enrolmentMessages';

/** One step that fails holds up no other, and is tried again at the next occasion. */
async function attempt(what: string, step: () => Promise<unknown>): Promise<void> {
  try {
    await step();
  } catch (error) {
    PfpLog.warn(`${what}: ${describeError(error)}`);
  }
}

const isHubPrepared = createPersonMemory(() => false);

/** The hub takes the form of the person's phase. While the plan is off, its gate may not have answered. */
async function prepareHub(): Promise<void> {
  await initializePfpPhase();
  isHubPrepared.set(await isPfpEnabled());
}

const tryToPrepareHub = () => attempt("The plan's phase isn't known", prepareHub);

/** Where the phone was when they were planned. */
const reminderZone = createPersonMemory<string | undefined>(() => undefined);

async function planReminders(): Promise<void> {
  // Nobody follows the plan of somebody who no longer has the feature.
  if (!(await isPfpEnabled())) return cancelAllNotifications();
  if ((await askForPlan()) !== 'active') return undefined;
  reminderZone.set(getTZ());
  // The first start on a new phone shows home, and nobody there has asked for reminders.
  await syncAndScheduleStateBasedNotifications({ mayAsk: false });
  return undefined;
}

const tryToPlanReminders = () => attempt("The plan's reminders are not planned", planReminders);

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

/** Loads what is missing or of an earlier day: it costs nothing when all is there. */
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
  // After a flight they would come at the former zone's hours.
  const zone = reminderZone.get();
  if (isNew || (zone && zone !== getTZ())) await tryToPlanReminders();
}

const cancelReminders = () => attempt("The plan's reminders still stand", cancelAllNotifications);

const endIntake = () => attempt('The intake seems to go on', () => updateIsIntakeInProgress(false));

/** What home's cards depend on. Undefined, while it isn't known. */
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
 * A plan may end by itself, or begin or end on another phone. Whoever finds that needn't think of
 * reminders and cards.
 */
function followPlan(): void {
  let before = getPfpDomain();
  // Home's cards may have found out first.
  if (isWithoutPlan(before)) void cancelReminders();
  subscribe(() => {
    const now = getPfpDomain();
    if (now === before) return;
    const hasEnded = isWithoutPlan(now) && !isWithoutPlan(before);
    const description = describePlan(now);
    const known = describePlan(before);
    before = now;
    // Who has a plan is no longer on the way to it, however they have left the intake.
    if (now.miscFlags.isIntakeInProgress && doesUserHaveActivePlan(now)) void endIntake();
    if (hasEnded) void cancelReminders();
    if (description === undefined || description === known) return;
    // What is known for the first time is no news: home asks for it, too.
    if (known !== undefined) requestFeedReload({ domain: 'PFP' });
  });
}

let isFollowing = false;

/**
 * For each change of person, from the application's start on: the reminders are the last one's. The
 * next one's follow when their plan is known: at once, unless home is yet to start it.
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
  // Who has started without a network waits for their plan.
  onInternetReachable(() => void refreshPlan());
  onAppStateChange((state) => {
    if (state === 'active') void refreshPlan();
  });
}

/** The main experience has begun, and home shows its figures. */
export async function startPlan(): Promise<void> {
  followOnce();
  await attempt("The testers' programme isn't known", fgsClient.fetchQaDebugFeaturesEnabled);
  await initializeDebugEndpointsConfig();
  await loadAll();
}

/** Somebody has signed out. What the phone keeps of them goes with the other domains' records. */
export async function forgetPlan(): Promise<void> {
  dispatch(pfpActionCreators.initialize());
  await cancelAllNotifications();
}
