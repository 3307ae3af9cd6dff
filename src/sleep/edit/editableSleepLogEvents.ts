// `workflowInstanceId` keeps together what happens in one opening of the editor.

import { sleepDomainLogEvent } from '../landing/figures';

export const logEditableSleepWorkflowEvent = (
  workflowInstanceId: string,
  step: 'save' | 'server_updated' | 'error',
) => void sleepDomainLogEvent('sleep_edit_session_workflow', { workflowInstanceId, step });

const logInteraction = (
  workflowInstanceId: string,
  control: 'save_button' | 'left_handle' | 'right_handle',
  action: 'tap' | 'drag' | 'drop',
) =>
  void sleepDomainLogEvent('sleep_edit_session_interaction', {
    workflowInstanceId,
    control,
    action,
  });

export const logEditSleepModalSaveInteractionEvent = (workflowInstanceId: string) =>
  logInteraction(workflowInstanceId, 'save_button', 'tap');

/** Events of the graph: its left handle sets the start, its right one the end. */
export const editableHypnogramEvents = (workflowInstanceId: string) => ({
  onLeftHandleDragInteractionEvent: () => logInteraction(workflowInstanceId, 'left_handle', 'drag'),
  onLeftHandleDropInteractionEvent: () => logInteraction(workflowInstanceId, 'left_handle', 'drop'),
  onRightHandleDragInteractionEvent: () =>
    logInteraction(workflowInstanceId, 'right_handle', 'drag'),
  onRightHandleDropInteractionEvent: () =>
    logInteraction(workflowInstanceId, 'right_handle', 'drop'),
});
