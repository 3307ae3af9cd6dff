import {
  getAdherenceRecordsForCurrentWeek,
  getPfpDomain,
  getWeekOfPlan,
  pfpActionCreators,
  type PfpAdherenceRecord,
  type PfpContent,
  type PFPDomainState,
} from '#fitness-plan';
import {
  dispatchPFPAction,
  formattedLocalTime,
  isPfpVersionBefore,
  PfpLog,
  recordUnexpectedError,
} from '#fitness-plan/base';
import {
  adherenceCountThisWeek,
  alreadyCompletedThisWorkoutToday,
  fetchAndStoreAdherence,
  fetchAndStoreFitnessRecommendations,
  fetchAndStoreWeeklyPlan,
  fetchNextWeekIfGoalIsMet,
  getWorkoutAdherenceGoal,
} from '#fitness-plan/data';
import { dropLoadsUnderWay, fetchAndStorePlan } from '#fitness-plan/enrolment';
import { healthRecClientInvoker } from '#fitness-plan/service';
import { describeError } from '#platform/utilities';

import { isConflict } from './isConflict';

type Adherence = readonly PfpAdherenceRecord[];

interface Workout {
  recommendationId: string;
  activitySessionId: string;
  content: PfpContent;
  doneAt: string;
}

/** The workout's day by the person's own clock, wherever they are by now. */
const dayOf = ({ doneAt }: Workout) => doneAt.slice(0, 'yyyy-MM-dd'.length);

/**
 * Loads all that has counted since the plan's start, and adds a workout that the service has just
 * accepted.
 */
async function reloadAdherence(workout: Workout): Promise<Adherence> {
  const loaded = await fetchAndStoreAdherence();
  if (loaded) return loaded;

  const known = getPfpDomain().adherence ?? [];
  const { activitySessionId, content } = workout;
  // A late workout may have been sent twice at once, and a newer load knows it already.
  if (known.some((record) => record.activitySessionId === activitySessionId)) return known;
  const counted = [...known, { day: dayOf(workout), activitySessionId, content }];
  dispatchPFPAction(pfpActionCreators.saveAdherence(counted));
  return counted;
}

/** Logs the new recommendations, so that testers can compare one set with the next. */
function logNewRecommendations(before: PFPDomainState, done: PfpContent, adherence: Adherence) {
  const { latestPlan, fitnessRecommendations: now } = getPfpDomain();
  const idsOf = (contents: readonly PfpContent[] = []) =>
    contents.map(({ contentId }) => contentId);
  const summary = {
    previousRecommendationsSetId: before.fitnessRecommendations?.recommendationsSetId,
    completedContentIdsFromPastWeek: getAdherenceRecordsForCurrentWeek(adherence).map(
      ({ content }) => content?.contentId,
    ),
    remainingRecommendationsFromPastWeek: idsOf(
      before.fitnessRecommendations?.recommendedContentIds,
    ).filter((id) => id !== done.contentId),
    newRecommendationsSetId: now?.recommendationsSetId,
    newRecommendationsContentIds: idsOf(now?.recommendedContentIds),
  };
  const week = latestPlan && getWeekOfPlan(latestPlan.startDate);
  PfpLog.debug(
    `PFPQA Refresh Recommendations Week ${week} - ${JSON.stringify(summary, undefined, 4)}`,
  );
}

async function putAdherenceV1(workout: Workout): Promise<Adherence> {
  const { recommendationId, activitySessionId, content, doneAt } = workout;
  const before = getPfpDomain();
  await healthRecClientInvoker.putAutomaticAdherence(
    recommendationId,
    activitySessionId,
    content.contentId,
    content.contentType,
    doneAt,
  );
  dropLoadsUnderWay();

  const [adherence] = await Promise.all([
    reloadAdherence(workout),
    fetchAndStoreFitnessRecommendations(),
  ]);
  if (adherenceCountThisWeek(adherence) === getWorkoutAdherenceGoal(before)) {
    logNewRecommendations(before, content, adherence);
  }
  return adherence;
}

async function putAdherenceV2(workout: Workout): Promise<Adherence | undefined> {
  const { recommendationId, activitySessionId, content, doneAt } = workout;
  const { fitnessProgram } = getPfpDomain();
  if (!fitnessProgram?.status.isActive) {
    recordUnexpectedError('inactiveFitnessProgram-putAdherenceV2');
    return undefined;
  }

  await healthRecClientInvoker.putAutomaticAdherenceV2(
    recommendationId,
    activitySessionId,
    fitnessProgram.programId,
    content.contentId,
    content.contentType,
    doneAt,
  );
  dropLoadsUnderWay();

  const [adherence] = await Promise.all([reloadAdherence(workout), fetchAndStoreWeeklyPlan()]);
  fetchNextWeekIfGoalIsMet();
  return adherence;
}

async function count(workout: Workout): Promise<Adherence | undefined> {
  const { contentId } = workout.content;
  const { adherence } = getPfpDomain();
  if (adherence && alreadyCompletedThisWorkoutToday(contentId, adherence, dayOf(workout))) {
    PfpLog.debug(`The workout ${contentId} has counted that day already`);
    return adherence;
  }
  return (await isPfpVersionBefore('BETA 2')) ? putAdherenceV1(workout) : putAdherenceV2(workout);
}

/**
 * Tells the service of a workout, and loads what it changes. The old data show until then. Rejects
 * if it fails.
 */
export async function putAdherence(workout: Workout): Promise<Adherence | undefined> {
  try {
    return await count(workout);
  } catch (error) {
    PfpLog.error(`Error in putAdherence - ${describeError(error)}`);
    // The plan has ended on another phone.
    if (isConflict(error)) {
      dropLoadsUnderWay();
      await fetchAndStorePlan();
    }
    throw error;
  }
}

/**
 * Counts a workout that has just been done, while the person waits. The identifier is that of the
 * recommendation set, and from "BETA 2" on that of the recommendation.
 */
export async function putAdherenceAndUpdateStatum(
  recommendationId: string,
  activitySessionId: string,
  contentId: string,
  contentType: string,
): Promise<Adherence | undefined> {
  const content = { contentId, contentType };
  const doneAt = formattedLocalTime();
  dispatchPFPAction(pfpActionCreators.setAreRecommendationsLoading(true));
  try {
    return await putAdherence({ recommendationId, activitySessionId, content, doneAt });
  } catch {
    return undefined;
  } finally {
    dispatchPFPAction(pfpActionCreators.setAreRecommendationsLoading(false));
  }
}
