/*
 * Turns what happens in the plan into analytics events, which all go out through `send`. Intake,
 * movement assessment and body scan each have a start and an end that share one piece of state,
 * the latest start, held in memory. Order matters there: an end takes its id and its duration from
 * that start, and sends nothing if there was none. The other methods keep no state and send at
 * once.
 */
import { PfpLog } from '../log';
import { createWorkflowEvents } from './createWorkflowEvents';
import { send } from './send';

/**
 * Each call holds a latest start of its own, so a body scan during the intake doesn't change the
 * id or the duration of the intake's end. `start` and `end` reach that state through a closure and
 * not through `this`, which is why they can be handed on below as plain functions.
 */
const intake = createWorkflowEvents('PFP_INTAKE', 'logIntake');
const movementAssessment = createWorkflowEvents('MOVEMENT_ASSESSMENT', 'logMovementAssessment');
const bodyScan = createWorkflowEvents('BODY_SCAN', 'logVbcScan');

function sendAdherence(itemName: string): void {
  send('logAdherenceEvent', 'STATUS', { itemName, itemType: 'adherence' });
}

/** Reports that something has arrived from the service. */
const tellReceived = (operation: string, itemName: string) => () =>
  send(operation, 'STATUS', { itemName, itemType: 'recommendation' });

/**
 * The details come last, so one with the name of a fixed attribute would replace it. The domain
 * name can't be replaced like that, since `send` sets it after the details.
 */
const press = (operation: string, objectName: string, details: Record<string, string> = {}) =>
  send(operation, 'INTERACTION', { objectName, eventAction: 'TAP', ...details });

const impression = (operation: string, objectName: string, details: Record<string, string> = {}) =>
  send(operation, 'IMPRESSION', { objectName, ...details });

/** The plan's events. They never fail, and nobody waits for them. */
export const pfpAnalyticsEventLogger = {
  /** Reports a finished workout of the plan, with the week's count and the week's goal. */
  logAdherenceEvent(currentAdherence?: number, adherenceTarget?: number): void {
    // This goes out before the figures are checked, so a finished workout is reported even when
    // the count or the goal is unknown.
    sendAdherence('successful_adherence');
    PfpLog.debug(
      `logAdherenceEvent. currentAdherence = ${JSON.stringify(currentAdherence)}, adherenceTarget = ${adherenceTarget}`,
    );
    // Zero is a known figure and passes; a missing one ends the method here.
    if (currentAdherence === undefined || adherenceTarget === undefined) return;
    // With 2 of 3 the first event stays alone. With 3 of 3, or 4 of 3, the second one follows.
    if (currentAdherence >= adherenceTarget) sendAdherence('full_plan_adherence');
  },

  logIntakeStartEvent: intake.start,
  /** "CANCELLED" says that the person left. Any other outcome is an end. */
  logIntakeEndEvent: intake.end,
  // Unlike the intake's start and end events, this one has no workflow id and no duration. The
  // phase travels as the category.
  logIntakeFlowSteps(
    phase: 'START' | 'END',
    flow: 'FTUE' | 'EDIT_PLAN' | 'ENHANCE_PLAN',
    result: 'NEXT_STEP' | 'SUCCESS',
  ): void {
    send('logIntakeFlowSteps', 'STATUS', {
      itemName: flow,
      itemType: 'intake_flow',
      category: phase,
      result,
    });
  },
  logIntakeFlowPrivacyPressed: () => press('logIntakeFlowPrivacyPressed', 'intake_privacy'),

  logMovementAssessmentStartEvent: movementAssessment.start,
  // Success and failure both go out with the action END and differ in their outcome alone; a
  // cancel has the action CANCEL.
  logMovementAssessmentSuccessEvent: () => movementAssessment.end('SUCCESS'),
  logMovementAssessmentCancelEvent: () => movementAssessment.end('CANCELLED'),
  logMovementAssessmentFailureEvent: () => movementAssessment.end('FAILURE'),

  logVbcScanStartEvent: bodyScan.start,
  logVbcScanEndEvent: bodyScan.end,

  logReceivedRecommendationsEvent: tellReceived(
    'logReceivedRecommendationsEvent',
    'received_recommendations',
  ),
  logReceivedWeeklyPlanEvent: tellReceived('logReceivedWeeklyPlanEvent', 'received_weekly_plan'),

  logUpNextWorkoutInteraction(contentType: string, kind: 'NOT_PRIMARY_WORKOUT'): void {
    press('logUpNextWorkoutInteraction', 'up_next_workout', { contentType, kind });
  },
  logUpNextBenchmarkInteraction(kind: 'MOVEMENT' | 'BODY_SCAN' | 'MANUAL_WEIGHT_ENTRY'): void {
    press('logUpNextBenchmarkInteraction', 'up_next_benchmark', { kind });
  },
  logCheckInInfoPressed: () => press('logCheckInInfoPressed', 'check_in_info'),

  /**
   * Despite its name, this isn't sent at a press: it's sent with true when the hub's card appears
   * to somebody without a plan.
   */
  logHubCardPressEvent(flag: boolean): void {
    press('logHubCardPressEvent', 'hub_card', { flag: String(flag) });
  },
  logHubCardImpressionEvent(flag: boolean): void {
    impression('logHubCardImpressionEvent', 'hub_card', { flag: String(flag) });
  },
  logPfpIngressCardPressEvent: () => press('logPfpIngressCardPressEvent', 'ingress_card'),
  logPfpIngressCardImpressionEvent: () =>
    impression('logPfpIngressCardImpressionEvent', 'ingress_card'),
};
