import { findNewestWithVbf, getVbcScans } from '#body-scan';
import { navigate, popTo, type PageParams } from '#core/navigation';
import { subscribe } from '#core/store';
import { getPfpDomain, type PfpBenchmarksRecommendations } from '#fitness-plan';
import {
  isCachedPfpVersionAtLeast,
  isDateInThePastOrToday,
  isDateToday,
  momentToLocalDate,
  pfpAnalyticsEventLogger,
  PfpLog,
  timestampToLocalDate,
} from '#fitness-plan/base';
import { fetchAndStoreBenchmarksRecommendations, getKnownAssessments } from '#fitness-plan/data';
import { doesUserHaveActivePlan } from '#fitness-plan/enrolment';
import { syncAndScheduleStateBasedNotifications } from '#fitness-plan/reminders';
import { showPfpErrorToast } from '#fitness-plan/strings';
import { rememberPerson } from '#platform/authentication';
import { ONE_SECOND_MS, retry } from '#platform/utilities';

type AssessmentEndCallback = PageParams['BraskSetupPage']['assessmentEndCallback'];

/** Whether nobody has finished a movement assessment yet. */
const isFtueInBrask = (): boolean => !getKnownAssessments()?.length;

type MeasurementDate = 'nextBodyScanDate' | 'nextMovementAssessmentDate' | 'nextManualWeightEntry';

/**
 * The measurement is no longer due as soon as the service has its result. That takes up to a
 * minute, and until then the plan would ask for another one. It never rejects.
 */
export async function loadNextDate(field: MeasurementDate): Promise<void> {
  const isSamePerson = rememberPerson();
  const isDue = ({ [field]: date }: PfpBenchmarksRecommendations) =>
    date !== undefined && isDateInThePastOrToday(date);

  async function load() {
    if (!isSamePerson() || !doesUserHaveActivePlan()) return;
    await fetchAndStoreBenchmarksRecommendations();
    if (isDue(getPfpDomain().benchmarksRecommendations)) throw new Error('It is still due.');
  }
  // This tries six times within a minute and a half.
  await retry(load, { retries: 5, minTimeout: 3 * ONE_SECOND_MS }).catch(() =>
    PfpLog.warn(`The plan still has the old ${field}.`),
  );
}

function followMeasurement(field: MeasurementDate): void {
  void syncAndScheduleStateBasedNotifications();
  void loadNextDate(field);
}

interface Measurement {
  id: string;
  day: string;
}

function findNewestScan(): Measurement | undefined {
  const scan = findNewestWithVbf(getVbcScans());
  return scan && { id: scan.sessionId, day: momentToLocalDate(scan.scanStartTime.toLocal()) };
}

function findNewestAssessment(): Measurement | undefined {
  const [newest] = getKnownAssessments() ?? [];
  return newest && { id: newest.id, day: timestampToLocalDate(newest.startTime) };
}

function follow(
  field: MeasurementDate,
  getAll: () => unknown,
  findNewest: () => Measurement | undefined,
): void {
  let all = getAll();
  let newestId = findNewest()?.id;
  subscribe(() => {
    if (getAll() === all) return;
    all = getAll();
    const newest = findNewest();
    if (!newest || newest.id === newestId) return;
    newestId = newest.id;
    if (!doesUserHaveActivePlan()) return;
    if (isDateToday(newest.day)) followMeasurement(field);
    // An older measurement is known to the service already, but the phone may still remind of it.
    else void syncAndScheduleStateBasedNotifications({ mayAsk: false });
  });
}

/**
 * From now on each new measurement counts for the plan: also one that was begun elsewhere, or whose
 * result comes after the person has left the camera.
 */
export function followMeasurements(): void {
  follow('nextBodyScanDate', getVbcScans, findNewestScan);
  follow('nextMovementAssessmentDate', getKnownAssessments, findNewestAssessment);
}

/** Leads back from the assessment, and then goes on if one was done. */
const buildMovementAssessmentEndCallback =
  (onComplete?: (sessionId?: string) => void): AssessmentEndCallback =>
  ({ status, sessionIdToWaitFor, navigation }) => {
    PfpLog.info(`Movement assessment ended, status: ${status}, sessionId: ${sessionIdToWaitFor}`);
    // This closes the capture and its set-up.
    navigation.pop(2);

    switch (status) {
      case 'completed':
        pfpAnalyticsEventLogger.logMovementAssessmentSuccessEvent();
        followMeasurement('nextMovementAssessmentDate');
        onComplete?.(sessionIdToWaitFor);
        break;
      case 'canceled':
        pfpAnalyticsEventLogger.logMovementAssessmentCancelEvent();
        break;
      case 'error':
        showPfpErrorToast('error_toast_movement_assessment');
        pfpAnalyticsEventLogger.logMovementAssessmentFailureEvent();
        break;
    }
  };

/** Opens the movement assessment, which leads back here whether it was done or not. */
export function navigateToMovementAssessment(onComplete?: (sessionId?: string) => void): void {
  PfpLog.info('movement assessment started (from PFP), navigating to BraskSetupPage');
  pfpAnalyticsEventLogger.logMovementAssessmentStartEvent();
  navigate('BraskSetupPage', {
    firstTimeUser: isFtueInBrask(),
    assessmentEndCallback: buildMovementAssessmentEndCallback(onComplete),
  });
}

/** The page in front makes way for the hub: then every way out of the measurement ends there. */
const putHubBeneath = () => popTo('FitnessHubPage');

export function navigateToMovementAssessmentAndThenBackToFitnessHubPage(
  shouldReplace = false,
): void {
  if (shouldReplace) putHubBeneath();
  navigateToMovementAssessment((sessionIdToWaitFor) => {
    if (isCachedPfpVersionAtLeast('BETA 3')) navigate('PfpMiniResultsPage', { sessionIdToWaitFor });
  });
}

export function navigateToBodyScanAndThenBackToFitnessHubPage(
  shouldReplace = false,
  onComplete?: () => void,
): void {
  pfpAnalyticsEventLogger.logVbcScanStartEvent();
  if (shouldReplace) putHubBeneath();
  navigate('TwirlCaptureNavigationWrapper', {
    onCaptureEnd(outcome, page) {
      PfpLog.info(`The body scan is ${outcome}`);
      page.goBack();
      pfpAnalyticsEventLogger.logVbcScanEndEvent(outcome === 'completed' ? 'SUCCESS' : 'CANCELLED');
      if (outcome === 'completed') onComplete?.();
    },
  });
}
