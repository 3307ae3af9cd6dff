import { v4 as uuid } from 'uuid';

import { getState } from '#core/store';
import { braskMetrics } from '#movement/for-workouts';
import {
  createEventLogger,
  type AnalyticsAttributes,
  type AnalyticsMetrics,
} from '#platform/analytics';
import { createPersonMemory } from '#platform/authentication';
import {
  BuildInfo,
  createLogger,
  debounceWrapper,
  networkStatusSubject,
  type NetworkStatus,
  ONE_SECOND_MS,
} from '#platform/utilities';

import { describeObject, log as braskLog } from '../../base/log';
import { recordCounterEngagementEvents, SCORE_SEEN } from './funnelCounters';
import { getNetworkName } from './getNetworkName';

const log = createLogger('BraskAnalyticsEventLogger');
const sendEvent = createEventLogger();

const NO_ASSESSMENT = 'NO_ASSESSMENT';
const NO_CORRECTIVE_SESSION = 'NO_CORRECTIVE_SESSION';
const UNKNOWN = 'UNKNOWN';

interface Context {
  assessmentId: string;
  correctiveSessionId: string;
  /** Whether the person is new. This is decided once in a run. */
  isFirstTimeUser?: 'true' | 'false';
}

const context = createPersonMemory<Context>(() => ({
  assessmentId: NO_ASSESSMENT,
  correctiveSessionId: NO_CORRECTIVE_SESSION,
}));
const remember = (change: Partial<Context>) => context.set({ ...context.get(), ...change });

let localSessionId: string | undefined;
/** Results that were reported in this run. */
const seenSessionIds = new Set<string>();

/** An id that stays the same for the whole run. */
const getLocalSessionId = (): string => (localSessionId ??= uuid());

function getNetworkType(): string {
  const status = networkStatusSubject.value;
  return status ? getNetworkName(status) : UNKNOWN;
}

/**
 * Logs the network's state once it's stable, and counts each change that didn't last for a second.
 */
export const noteNetworkChange = debounceWrapper({
  function: (status: NetworkStatus) => log.debug(`new network state ${JSON.stringify(status)}.`),
  durationMs: ONE_SECOND_MS,
  type: 'trailing',
  wasDebouncedCallback(wasDebounced) {
    if (!wasDebounced) return;
    braskLog.warn('onNetworkStatusChanged was debounced');
    braskMetrics.recordCounter('onNetworkStatusChangedDebounced', 'Count', 1);
  },
});

/** "true", "false", or a text that means neither. */
function getIsFirstTimeUser(): string {
  const { isFirstTimeUser } = context.get();
  if (isFirstTimeUser) return isFirstTimeUser;

  const results = getState().braskDomain?.sessionDataResultsState;
  if (!results || results.isSessionDataResultsLoading || results.sessionDataResultsError) {
    return UNKNOWN;
  }
  const answer = results.sessionDataResults?.length ? 'false' : 'true';
  remember({ isFirstTimeUser: answer });
  return answer;
}

const describeRun = () => ({
  localSessionId: getLocalSessionId(),
  networkType: getNetworkType(),
});

type LogEvent = (
  name: string,
  attributes?: AnalyticsAttributes,
  metrics?: AnalyticsMetrics,
) => void;

/** Logs an event. The caller's attributes override the usual ones. */
const logAnalyticsEvent: LogEvent = (name, given, metrics = {}) => {
  const attributes = { ...describeRun(), event_name: name, ...given };
  log.verbose(`emitting BI event: ${name} with attributes: ${describeObject(attributes)}`);
  void sendEvent({ name: 'PageInteraction', attributes, metrics });
};

const logAssessmentEnrichedAnalyticsEvent: LogEvent = (name, attributes, metrics) => {
  const { assessmentId } = context.get();
  logAnalyticsEvent(name, { assessmentId, ...attributes }, metrics);
};

const logCorrectiveSessionEnrichedAnalyticsEvent: LogEvent = (name, attributes, metrics) => {
  const { correctiveSessionId } = context.get();
  logAnalyticsEvent(name, { correctiveSessionId, ...attributes }, metrics);
};

const logNewAssessmentResultsAnalyticsEvent: LogEvent = (assessmentId, attributes, metrics) => {
  if (seenSessionIds.has(assessmentId)) return;
  seenSessionIds.add(assessmentId);
  recordCounterEngagementEvents(SCORE_SEEN);
  const name = 'brask_assessment_result_loaded';
  logAnalyticsEvent(name, { assessmentId, ...attributes, event_name: name }, metrics);
};

/** Logs movement's events. None of it fails, and nobody waits for it. */
export const braskAnalyticsEventLogger = {
  getLocalSessionId,
  getNetworkType,
  getIsFirstTimeUser,

  /** Logs that a page or a step was reached. The funnel counts it too. */
  logViewNavigation(name: string): void {
    log.verbose(`emitting BI navigation event: ${name}`);
    const isFirstTimeUser = getIsFirstTimeUser();
    const { assessmentId, correctiveSessionId } = context.get();
    recordCounterEngagementEvents(name);
    void sendEvent({
      name: 'PAGE_TRANSITION',
      attributes: {
        trackedName: name,
        ...describeRun(),
        assessmentId,
        correctiveSessionId,
        isFirstTimeUser,
        phoneModel: BuildInfo.getDeviceModel(),
      },
    });
    logAnalyticsEvent(name, { assessmentId, correctiveSessionId });
  },

  logAnalyticsEvent,
  /** Logs an event with the id of the running assessment. */
  logAssessmentEnrichedAnalyticsEvent,
  /** Logs an event with the id of the corrective session. */
  logCorrectiveSessionEnrichedAnalyticsEvent,
  /** Logs a result once. The first argument is the assessment's id. */
  logNewAssessmentResultsAnalyticsEvent,
  /** Counts an event without logging it. */
  recordCounterEngagementEvents,

  setAssessmentId(id: string): void {
    braskLog.debug(`Assessment id changed from ${context.get().assessmentId} to  ${id}`);
    remember({ assessmentId: id });
  },
  unsetAssessmentId(): void {
    braskLog.debug(`Assessment with id ${context.get().assessmentId} ended.`);
    remember({ assessmentId: NO_ASSESSMENT });
  },
  setCorrectiveId(id: string): void {
    const { correctiveSessionId } = context.get();
    braskLog.debug(`Corrective session id changed from ${correctiveSessionId} to  ${id}`);
    remember({ correctiveSessionId: id });
  },
  unsetCorrectiveId(): void {
    braskLog.debug(`Corrective session with id ${context.get().correctiveSessionId} ended.`);
    remember({ correctiveSessionId: NO_CORRECTIVE_SESSION });
  },
};
