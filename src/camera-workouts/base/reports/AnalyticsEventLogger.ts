/*
 * Turns what happens in a workout into analytics events and sends them without waiting. Each
 * logger keeps the ids of its open workflows in a map: a start adds an id, an end or a
 * cancellation removes it, and each workflow event carries its own id and its parent's. All events
 * pass through one function, which adds the session and the domain, sends the event, and hands the
 * same event to a recorder for developers if there is one. Logging a workflow or a fatal error
 * also asks for a battery report.
 */
import { v4 as uuid } from 'uuid';

import { getAiwState } from '#camera-workouts/slice';
import {
  BI_DOMAIN_NAME,
  type ExperienceStage,
  type TaggedLogger,
  type WorkoutMode,
} from '#camera-workouts/vocabulary';
import {
  createEventLogger,
  type AnalyticsAttributes,
  type AnalyticsEvent,
} from '#platform/analytics';
import { BuildInfo, debounceWrapper, describeError, ONE_SECOND_MS } from '#platform/utilities';

import type { FileSystem } from '../files/FileSystem';
import type { DeviceState } from '../session/DeviceState';
import type { SessionMetadata } from '../session/workout';
import { createAnalyticsDebugRecorder } from './analyticsDebugRecorder';
import {
  MediaPlaybackErrorCodes,
  type BIWorkflow,
  type BIWorkflowAction,
  type MediaContentType,
  type StatusName,
  type StatusType,
} from './analyticsVocabulary';
import { ExperienceStageBIWorkflows, WORKFLOW_HIERARCHY } from './workflows';

/**
 * The number goes into the event's counter. Where the name alone is the message, as with a
 * delegate or a mode, the counter is -1.
 */
interface StatusEvents {
  logWorkoutStatus(name: StatusName, value: number, timer?: number): void;
  logSelectedDelegate(delegate: string): void;
  /** Logs a figure of the orchestrator. The name says which. */
  logOrchestratorStatus(
    name: string,
    orchestrator: 'PersonDetection' | 'AIExercise',
    value: number,
  ): void;
  logFtueStatus(): void;
  logDeviceCompatibility(isCompatible: boolean, timer: number): void;
  logWorkoutMode(mode: WorkoutMode): void;
}

/**
 * The analytics events of a workout. The functions never throw, and there's no need to wait for
 * them.
 */
export interface AnalyticsEventLogger {
  /**
   * A start gives the workflow a new id, which its later events share until `END` or `CANCEL`.
   * Starting it again while it's open first sends an error for the old one.
   */
  logWorkflow(
    workflow: BIWorkflow,
    pageId: string,
    action: BIWorkflowAction,
    contentId?: string,
    workflowIdType?: string,
  ): void;
  /**
   * Translates the stage into its workflow and uses the workflow's name as the page id too. A
   * stage without a workflow sends nothing.
   */
  logExperienceWorkflow(stage: ExperienceStage, action: BIWorkflowAction): void;
  /** Cancels the open workflows, beginning with the innermost. */
  logWorkflowsCancel(pageId: string, includesExperience: boolean, contentId?: string): void;
  /**
   * Ends the experience with an error. Workflows inside it stay open until they are cancelled or
   * ended themselves.
   */
  logFatalError(pageId: string, reason: string, contentId?: string): void;

  logInteraction(
    pageId: string,
    objectName: string,
    objectType: string,
    action: string,
    objectValue?: string,
  ): void;
  /**
   * The object's id is sent as its name as well.
   */
  logImpression(pageId: string, objectId: string, objectType: string, duration?: number): void;
  /**
   * Sent as an interaction of type `NAVIGATION`, with `from` as the page and `to` as the object.
   */
  logNavigation(from: string, to: string, action: string): void;
  /** Logs playback. The position is in seconds. */
  logMediaPlayback(
    pageViewId: string,
    action: string,
    position: number,
    assetId: string,
    contentId: string,
    contentType: MediaContentType,
    reasonMessage?: string,
    contentVersionId?: string,
  ): void;
  logMediaPlaybackError(
    pageViewId: string,
    assetId: string,
    contentId: string,
    contentType: MediaContentType,
    code: MediaPlaybackErrorCodes,
    contentVersionId?: string,
  ): void;
  /**
   * Unless given, the counter is 1 and the timer -1.
   */
  logStatusError(
    type: StatusType,
    name: StatusName,
    category: string,
    subCategory: string,
    duration?: number,
    counter?: number,
    timer?: number,
  ): void;
  /**
   * Sends one interaction for each experiment in the store, with the treatment held there at that
   * moment. It doesn't ask for treatments.
   */
  logAiwCohortixs(): void;
  logDeviceModel(): void;
  readonly status: StatusEvents;

  /** Writes the events to a file for developers. Does nothing unless recording is on. */
  writeEventsToJson(): Promise<void>;
  dispose(): void;
}

/**
 * Shared by all loggers of the module.
 */
const sendEvent = createEventLogger();

/**
 * The random part keeps events without a known workflow from being joined under one id.
 */
const randomUnknown = () => `UNKNOWN_${uuid()}`;

const BATTERY_REPORT_INTERVAL = 3 * ONE_SECOND_MS;

interface Services {
  logger: TaggedLogger;
  sessionMetadata: Pick<SessionMetadata, 'sessionId'>;
  deviceState: DeviceState;
  fileSystem: FileSystem;
}

export function createAnalyticsEventLogger(services: Services): AnalyticsEventLogger {
  const { logger, sessionMetadata, deviceState } = services;
  // Undefined when nothing is to be recorded, hence the optional calls below.
  const recorder = createAnalyticsDebugRecorder(services);

  // The session id is read anew for each event. The workout's attributes are spread last, so an
  // event can't override them.
  function logEventNow(event: AnalyticsEvent) {
    const ofWorkout = { aiwSessionId: sessionMetadata.sessionId, domainName: BI_DOMAIN_NAME };
    const sent = { ...event, attributes: { ...event.attributes, ...ofWorkout } };
    void sendEvent(sent);
    recorder?.record(sent);
  }

  // Leaves `timer` out of the metrics if it isn't given, so that no undefined value is sent. Extra
  // attributes come last and win over the standard ones.
  function logStatus(
    itemType: StatusType | 'PHONE_METRIC',
    itemName: string,
    counter: number,
    timer?: number,
    attributes: AnalyticsAttributes = {},
  ) {
    logEventNow({
      name: 'STATUS',
      attributes: { eventType: 'STATUS', itemName, itemType, ...attributes },
      metrics: { counter, ...(timer !== undefined && { timer }) },
    });
  }

  // Nobody waits for this function, so it must catch its own errors. A battery level that can't be
  // read costs only this report.
  async function reportBattery() {
    try {
      logStatus('PHONE_METRIC', 'BATTERY', await deviceState.getBatteryLevel());
    } catch (error) {
      logger.error(`Failed reporting phone battery level ${describeError(error)}`);
    }
  }
  // Workflows often start and end in quick succession. The debouncing keeps each of them from
  // causing a report of its own.
  const logPhoneMetric = debounceWrapper({
    function: reportBattery,
    durationMs: BATTERY_REPORT_INTERVAL,
  });

  /** The id of each open workflow. */
  const openWorkflows = new Map<BIWorkflow, string>();

  // Reads both ids from the map, so the workflow and its parent must still be in it at the time of
  // the call. If `WARMUP` runs inside an open `EXPERIENCE`, its related id is the experience's
  // instance id. An id that isn't found is replaced by a random one.
  function sendWorkflow(
    workflow: BIWorkflow,
    pageId: string,
    action: BIWorkflowAction,
    details: Partial<Record<'contentId' | 'workflowIdType' | 'reasonCode', string>>,
  ) {
    logger.debug(`Logging Workflow ${workflow} [${action}]`);
    const parent = WORKFLOW_HIERARCHY.get(workflow);
    logEventNow({
      name: 'WORKFLOW',
      attributes: {
        workflowName: workflow,
        relatedWorkflowId: (parent && openWorkflows.get(parent)) ?? randomUnknown(),
        pageId,
        eventId: workflow,
        workflowInstanceId: openWorkflows.get(workflow) ?? randomUnknown(),
        action,
        ...details,
      },
    });
  }

  const logWorkflow: AnalyticsEventLogger['logWorkflow'] = (
    workflow,
    pageId,
    action,
    contentId,
    workflowIdType,
  ) => {
    if (action === 'START') {
      if (openWorkflows.has(workflow)) {
        logger.warn(`Workflow of type ${workflow} exists - ending it with error!`);
        // Must come before the new id is set, so that the error closes the old instance.
        sendWorkflow(workflow, pageId, 'ERROR', { contentId });
      }
      // Set before sending, so that the start event already has the new id.
      openWorkflows.set(workflow, uuid());
    }
    sendWorkflow(workflow, pageId, action, { contentId, workflowIdType });
    // Removed only after sending, or the closing event would get an unknown id.
    if (action === 'END' || action === 'CANCEL') openWorkflows.delete(workflow);
    logPhoneMetric();
  };

  const logInteraction: AnalyticsEventLogger['logInteraction'] = (
    pageId,
    objectName,
    objectType,
    action,
    objectValue = '',
  ) => {
    logger.verbose(`Reporting Interaction ${pageId}: ${action} ; value: ${objectValue}`);
    // An empty value stays an empty string here, and spreading that adds no attribute.
    const value = objectValue && { objectValue };
    const attributes = { pageId, action, objectName, objectType, ...value };
    logEventNow({ name: 'INTERACTION', attributes });
    // Changes of the application's state go to the recorder, which may answer with a session
    // event. In the tests, `active` after `background` yields `_session.start`. It's logged after
    // the interaction that caused it.
    const sessionEvent = pageId === 'AppState' ? recorder?.takeAppState(action) : undefined;
    if (sessionEvent) logEventNow(sessionEvent);
  };

  return {
    logWorkflow,
    logExperienceWorkflow(stage, action) {
      const workflow = ExperienceStageBIWorkflows[stage];
      if (workflow) logWorkflow(workflow, workflow, action);
      // Only a missing entry is worth a warning. A stage whose entry is empty but not undefined is
      // skipped silently.
      if (workflow === undefined) {
        logger.warn(`Experience stage ${stage} doesnt have bi workflow`);
      }
    },
    logWorkflowsCancel(pageId, includesExperience, contentId) {
      // Relies on the map's order, which lists inner workflows before outer ones. Each is removed
      // only after its event, so the parent's id is still there when a child is cancelled.
      for (const workflow of WORKFLOW_HIERARCHY.keys()) {
        const isMeant = workflow !== 'EXPERIENCE' || includesExperience;
        if (!isMeant || !openWorkflows.has(workflow)) continue;
        sendWorkflow(workflow, pageId, 'CANCEL', { contentId });
        openWorkflows.delete(workflow);
      }
    },
    logFatalError(pageId, reason, contentId) {
      const details = { contentId, workflowIdType: reason, reasonCode: reason };
      // Sent directly, because `logWorkflow` can't pass on a reason code. The experience is
      // removed only afterwards, so the error has its id.
      sendWorkflow('EXPERIENCE', pageId, 'ERROR', details);
      openWorkflows.delete('EXPERIENCE');
      logPhoneMetric();
    },

    logInteraction,
    logImpression(pageId, objectId, objectType, duration) {
      logger.debug(`Reporting Impression ${pageId}`);
      const attributes = {
        pageId,
        objectId,
        objectName: objectId,
        objectType,
        duration: duration?.toString(),
      };
      logEventNow({ name: 'IMPRESSION', attributes });
    },
    logNavigation: (from, to, action) => logInteraction(from, to, 'NAVIGATION', action),
    logMediaPlayback(
      pageViewId,
      action,
      position,
      assetId,
      contentId,
      contentType,
      reasonMessage = '',
      contentVersionId = '1',
    ) {
      logger.verbose(`Reporting Media Playback ${pageViewId}: ${action}`);
      // Seconds become whole milliseconds as text: 0.2504 is sent as `250`.
      logEventNow({
        name: 'MEDIA_PLAYBACK',
        attributes: {
          pageViewId,
          action,
          position: Math.round(position * ONE_SECOND_MS).toString(),
          assetId,
          contentId,
          contentType,
          reasonMessage,
          contentVersionId,
        },
      });
    },
    logMediaPlaybackError(
      pageViewId,
      assetId,
      contentId,
      contentType,
      code,
      contentVersionId = '1',
    ) {
      // Searches for the name that has this code. If there is none, the empty array leaves the
      // message undefined.
      const [reasonMessage] =
        Object.entries(MediaPlaybackErrorCodes).find(([, value]) => value === code) ?? [];
      logger.info(`Reporting Media Playback Error. Code: ${code}, error message: ${reasonMessage}`);
      logEventNow({
        name: 'MEDIA_PLAYBACK',
        attributes: {
          pageViewId,
          action: 'PLAYER_ERROR',
          assetId,
          contentId,
          contentType,
          reasonCode: code.toString(),
          reasonMessage,
          contentVersionId,
        },
      });
    },
    logStatusError(type, name, category, subCategory, duration, counter = 1, timer = -1) {
      // This text is for the log line only. The event gets the same values as separate attributes.
      const details = `[category]: ${category}; [subCategory]: ${subCategory}; [duration]: ${duration}`;
      logger.debug(`Logging status [${name}]: ${counter}; ${details}`);
      const attributes = { category, subCategory, duration: duration?.toString() };
      logStatus(type, name, counter, timer, attributes);
    },
    logAiwCohortixs() {
      for (const [id, treatment] of Object.entries(getAiwState().profileState.cohortixs)) {
        logInteraction('INITIALIZE', id, 'COHORTIX', treatment);
      }
    },
    logDeviceModel: () =>
      logInteraction('INITIALIZE', 'deviceModel', 'DEVICE', BuildInfo.getDeviceModel()),
    status: {
      logWorkoutStatus: (name, value, timer = -1) =>
        logStatus('WorkoutSetting', name, value, timer),
      // The delegate's name is the item name, so neither number has a meaning, and both are -1.
      logSelectedDelegate: (delegate) => logStatus('DelegateSelected', delegate, -1, -1),
      logOrchestratorStatus(name, orchestrator, value) {
        // The orchestrator decides the status type, so equal names of the two stay apart.
        const isPose = orchestrator === 'PersonDetection';
        logStatus(isPose ? 'PersonDetectionPerformance' : 'AIExercisePerformance', name, value);
      },
      logFtueStatus() {
        const { isFirstTimeUser } = getAiwState().profileState;
        // 1 means a first-time user, 0 a returning one.
        logStatus('WorkoutSetting', 'FtueStatus', isFirstTimeUser ? 1 : 0);
      },
      logDeviceCompatibility: (isCompatible, timer) =>
        logStatus('DeviceCompatibility', 'IsDeviceCompatible', isCompatible ? 1 : 0, timer),
      logWorkoutMode: (mode) => logStatus('WorkoutMode', mode, -1),
    },

    // Without a recorder the promise simply resolves, so callers needn't check the build.
    writeEventsToJson: async () => recorder?.write(),
    dispose: () => logger.info('Disposing AnalyticsEventLogger'),
  };
}
