import type { ExperienceStage, WorkoutMode } from '#camera-workouts/vocabulary';
import type { AnalyticsEvent } from '#platform/analytics';

import type {
  BIWorkflow,
  BIWorkflowAction,
  MediaContentType,
  MediaPlaybackErrorCodes,
  StatusName,
  StatusType,
} from './analyticsVocabulary';

interface StatusEvents {
  logWorkoutStatus(name: StatusName, value: number, timer?: number): void;
  logSelectedDelegate(delegate: string): void;
  /** The name is that of a figure of the orchestrator's. */
  logOrchestratorStatus(
    name: string,
    orchestrator: 'PersonDetection' | 'AIExercise',
    value: number,
  ): void;
  logFtueStatus(): void;
  logDeviceCompatibility(isCompatible: boolean, timer: number): void;
  logWorkoutMode(mode: WorkoutMode): void;
}

/** A workout's analytics events. None of its operations throws, and nobody waits for them. */
export interface AnalyticsEventLogger {
  logWorkflow(
    workflow: BIWorkflow,
    pageId: string,
    action: BIWorkflowAction,
    contentId?: string,
    workflowIdType?: string,
  ): void;
  logExperienceWorkflow(stage: ExperienceStage, action: BIWorkflowAction): void;
  /** Those that are open, the innermost first. */
  logWorkflowsCancel(pageId: string, includesExperience: boolean, contentId?: string): void;
  logFatalError(pageId: string, reason: string, contentId?: string): void;

  logInteraction(
    pageId: string,
    objectName: string,
    objectType: string,
    action: string,
    objectValue?: string,
    now?: boolean,
  ): void;
  logImpression(
    pageId: string,
    objectId: string,
    objectType: string,
    duration?: number,
    now?: boolean,
  ): void;
  logNavigation(from: string, to: string, action: string): void;
  /** The position is in seconds. */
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
  logStatusError(
    type: StatusType,
    name: StatusName,
    category: string,
    subCategory: string,
    duration?: number,
    counter?: number,
    timer?: number,
  ): void;
  logAiwCohortixs(): void;
  logDeviceModel(): void;
  readonly status: StatusEvents;

  logEventNow(event: AnalyticsEvent): void;
  /** For developers. Without their recorder it does nothing. */
  writeEventsToJson(): Promise<void>;
  dispose(): void;
}
