import { WorkflowInstanceManager } from '#biometrics/data';
import { LIVE_WORKOUT_WORKFLOW_KEY } from '#live-workout/engine';
import { appDomainLogEvent, type AnalyticsAttributes } from '#platform/analytics';
import { createLogger, describeError } from '#platform/utilities';

const LIVE_WORKOUT_PAGE_ID = 'LiveWorkout';

const log = createLogger('LiveWorkoutPage');

function send(name: string, attributes: AnalyticsAttributes): void {
  void appDomainLogEvent({
    name,
    attributes: { pageId: LIVE_WORKOUT_PAGE_ID, domainName: 'Activity', ...attributes },
    metrics: {},
  });
}

/**
 * Logs an event with the workflow's id, which stays the same from a workout's start until its last
 * update has ended.
 */
export async function logWorkflowEvent(
  action: 'AppForeground' | 'AppBackground' | 'Resume' | 'End' | 'Finalize',
): Promise<void> {
  try {
    const ids = WorkflowInstanceManager.getInstance();
    const workflowInstanceId = await ids.getWorkflowId(LIVE_WORKOUT_WORKFLOW_KEY);
    send('WORKFLOW', {
      workflowName: 'LiveWorkout',
      workflowInstanceId,
      workflowIdType: 'SYSTEM',
      eventId: 'live_workout_workflow',
      action,
    });
  } catch (error) {
    log.warn(`${action} has no workflow: ${describeError(error)}`);
  }
}

export async function resetWorkflow(): Promise<void> {
  try {
    await WorkflowInstanceManager.getInstance().resetWorkflowId(LIVE_WORKOUT_WORKFLOW_KEY);
  } catch (error) {
    log.warn(`The workflow id stays: ${describeError(error)}`);
  }
}

export function logButtonTap(objectName: string, attributes?: AnalyticsAttributes): void {
  send('INTERACTION', {
    eventId: 'live_workout_main_interaction',
    objectType: 'BUTTON',
    action: 'TAP',
    objectName,
    ...attributes,
  });
}
