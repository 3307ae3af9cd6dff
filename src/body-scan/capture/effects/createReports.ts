import { createTimer, record, recordWithNetworkInfo, StandardMetricNames } from '#platform/metrics';

import { getTrackingId, vbcLogEvent, vbcMetricsRecorder } from '../../common';
import type { Milestone } from '../machine/vocabulary';

const counter = (source: string) =>
  ({ type: 'Counter', source: `vbc.twirl.${source}`, name: 'Count', value: 1 }) as const;
const count = (source: string) => record(counter(source));

const PERCEIVED_LATENCIES = [
  'vbc_vbf_user_perceived_latency',
  'vbc_bodymodel_user_perceived_latency',
] as const;

/** Measures the steps of one capture. */
export function createReports(sessionId: string): Record<Milestone, () => void> {
  const poseDetection = createTimer('vbc.twirl.poseDetection', StandardMetricNames.ExecutionTime);

  const logEvent = (name: string) =>
    void vbcLogEvent({
      name: 'PageInteraction',
      attributes: { event_name: name, vbcTrackingSession: getTrackingId(sessionId) },
      metrics: {},
    });

  function reportCancel(stage: 'pretwirl' | 'twirl') {
    logEvent('vbc_twirl_cancel');
    count(`cancel.${stage}`);
  }

  return {
    started() {
      recordWithNetworkInfo(counter('start'));
      logEvent('vbc_capture_session_start');
    },
    aligned: () => count('alignmentSuccess'),
    searchStarted: () => poseDetection.start(),
    poseHeld() {
      poseDetection.stop();
      count('aPoseSuccess');
    },
    frameExtracted: () => count('frameExtracted'),
    turnComplete() {
      logEvent('vbc_perceived_latency_start');
      // The landing page stops these timers when it shows the result.
      for (const name of PERCEIVED_LATENCIES) {
        vbcMetricsRecorder.clearLatencyStartEvent(name, sessionId);
        vbcMetricsRecorder.startLatencyTimer(name, sessionId);
      }
      recordWithNetworkInfo(counter('complete'));
    },
    badlyPlaced: () => count('failure.phonePlacement'),
    occluded: () => count('failure.cameraOcclusion'),
    poseTimedOut() {
      poseDetection.stop();
      count('timeout.pretwirl');
    },
    turnTimedOut: () => count('timeout.twirl'),
    canceledBeforeTurn: () => reportCancel('pretwirl'),
    canceledInTurn: () => reportCancel('twirl'),
  };
}
