/*
 * Measures how long each stage of a sync takes and whether it succeeded, as an actor on the event
 * bus. Each signal ends the running stage and starts the timer of the next one, while a separate
 * timer runs from the precheck to the end of the sync. The present stage and the missed band are
 * kept in the module between signals, so the signals must come in their order.
 */
import { createMetrics } from '#platform/metrics';

import {
  STATE_AFTER,
  type UiSyncActor,
  type UiSyncEventBusState,
  type UiSyncSignal,
} from './busEvents';
import { OrvelUiSyncEventBus } from './OrvelUiSyncEventBus';

const SyncEventBusMetricMethodName = {
  OVERALL_SYNC: 'OverallSync',
  PRECHECK: 'PrecheckStage',
  ACCESSORY_SYNC: 'AccessorySyncStage',
  DATA_PROPAGATION: 'DataPropagationStage',
  FINALIZE_SYNC: 'FinalizeStage',
  ERROR: 'Error',
} as const;

const OVERALL_SYNC_METHOD_NAME = SyncEventBusMetricMethodName.OVERALL_SYNC;

const SYNC_STAGE_TO_METRIC_METHOD_NAME: Record<UiSyncEventBusState, string> = {
  READY: OVERALL_SYNC_METHOD_NAME,
  WAITING_FOR_PRECHECK: SyncEventBusMetricMethodName.PRECHECK,
  WAITING_FOR_ACCESSORY_SYNC: SyncEventBusMetricMethodName.ACCESSORY_SYNC,
  WAITING_FOR_DATA_PROPAGATION: SyncEventBusMetricMethodName.DATA_PROPAGATION,
  WAITING_FOR_FINALIZE_SYNC: SyncEventBusMetricMethodName.FINALIZE_SYNC,
};

const OF_A_STAGE = ['SuccessRate', 'Latency'];

const UiSyncEventBusPlatformMetrics = createMetrics({
  serviceName: 'UiSyncEventBusPlatform',
  metrics: {
    OverallSync: OF_A_STAGE,
    PrecheckStage: OF_A_STAGE,
    AccessorySyncStage: OF_A_STAGE,
    DataPropagationStage: OF_A_STAGE,
    FinalizeStage: OF_A_STAGE,
    Error: ['Error'],
  },
});

const { recordCounter, startLatencyTimer, stopTimerAndRecordLatency } =
  UiSyncEventBusPlatformMetrics;

/**
 * The stage whose time is running. The bus can't be asked for it, as its state has already moved
 * on when an actor gets the signal.
 */
let stage: UiSyncEventBusState = 'READY';
/**
 * Remembered from the data propagation signal until the end, where it decides the overall result.
 */
let hasMissedBand = false;

function finish(method: string, hasSucceeded: boolean) {
  stopTimerAndRecordLatency(method);
  recordCounter(method, 'SuccessRate', Number(hasSucceeded));
}

/** Records the end of the stage that was running when the signal came. */
function finishStage(signal: UiSyncSignal) {
  const method = SYNC_STAGE_TO_METRIC_METHOD_NAME[stage];
  if (signal.type === 'DATA_PROPAGATION_START_SIGNAL') {
    hasMissedBand = signal.payload.hasMissedBand;
    // The running stage is the one that dealt with the band, so a missed band counts as its
    // failure.
    finish(method, !hasMissedBand);
  } else if (signal.type !== 'SYNC_END_SIGNAL') {
    // That the next stage begins is the proof that this one succeeded.
    finish(method, true);
  } else if (signal.payload.ending !== 'Abandoned') {
    const { ending } = signal.payload;
    // If the band was missed but the pages were updated, the last stage records 1, the overall
    // sync records 0 and the error counter goes up.
    const hasSucceeded = ending === 'Succeeded' && !hasMissedBand;
    finish(method, ending === 'Succeeded');
    finish(OVERALL_SYNC_METHOD_NAME, hasSucceeded);
    if (!hasSucceeded) recordCounter(SyncEventBusMetricMethodName.ERROR, 'Error');
  }
}

const interpretedUiSyncEventBusMetricsStateMachine: UiSyncActor = {
  id: 'UiSyncEventBusMetricsStateMachine',
  send(signal) {
    // Begins afresh whatever the stage was, so a sync whose end was never reported doesn't affect
    // this one.
    if (signal.type === 'PRECHECK_START_SIGNAL') {
      hasMissedBand = false;
      startLatencyTimer(OVERALL_SYNC_METHOD_NAME);
    } else if (stage === 'READY') {
      // The actor was started in the middle of a sync.
      return;
    } else {
      finishStage(signal);
    }

    stage = STATE_AFTER[signal.type];
    // READY has no timer of its own. It shares its metric name with the overall sync, whose timer
    // starts at the precheck.
    if (stage !== 'READY') startLatencyTimer(SYNC_STAGE_TO_METRIC_METHOD_NAME[stage]);
  },
};

/** Records the time of each stage of every sync from now on. Another call does nothing. */
export function startUiSyncEventBusMetricsStateMachine(): void {
  OrvelUiSyncEventBus.send({
    type: 'REGISTER_ACTOR',
    payload: { actorRef: interpretedUiSyncEventBusMetricsStateMachine },
  });
}
