import { createEventLogger } from '#platform/analytics';
import { createLatencyHelpers, createMetrics } from '#platform/metrics';
import { createLogger } from '#platform/utilities';

const log = createLogger('VBCAnalyticsEvent');

export const vbcLogEvent = createEventLogger();

/** Latencies of the pages. Each way in starts its own timers, and the page stops them. */
export const vbcMetricsRecorder = createLatencyHelpers({
  serviceName: 'RivuzeAppVbc',
  metrics: {
    vbc_landing_page_render_kpi: [],
    vbc_landing_page_first_render_kpi: [],
    VBCTakeScanToCF: [],
    vbc_landing_page_focus_from_tab_navigation: [],
    // The two timers below use the session's id as their key.
    vbc_bodymodel_user_perceived_latency: [],
    vbc_vbf_user_perceived_latency: [],
    vbc_get_feature_treatments_latency: [],
  },
});

const TREATMENTS = 'vbc_get_feature_treatments_latency';

/** Starts measuring how long a page waits until it knows what to show this person. */
export function initializeLatencyTimerForGetFeatureTreatments(): void {
  vbcMetricsRecorder.clearLatencyStartEvent(TREATMENTS);
  vbcMetricsRecorder.startLatencyTimer(TREATMENTS);
}

export function stopLatencyTimerForGetFeatureTreatments(): void {
  vbcMetricsRecorder.stopTimerAndRecordForegroundOnlyLatency(TREATMENTS);
}

/** Creates a page's recorder. Its service is "PageMetrics" and the page's name. */
export const createVbcPageMetrics = (pageName: string) =>
  createMetrics({
    serviceName: `PageMetrics.${pageName}`,
    metrics: {
      pageView: ['Count'],
      bodySliderAssets: ['SuccessRate', 'ExecutionTime'],
      vbcFetchProfile: ['SuccessRate', 'ExecutionTime'],
      vbcRecordHelpers: ['SuccessRate', 'ExecutionTime'],
    },
  });

const USER_INTERACTIONS = [
  'vbc_result_learn_more',
  'vbc_progress_toggle_25days_5days',
  'vbc_accuracy_education_carousel',
  'vbc_score_detail_education_carousel',
  'vbc_whr_detail_education_carousel',
  'vbc_body_model_fat',
  'vbc_body_model_weight',
  'vbc_progress_trends_chart_change_weight_fat',
  'vbc_whr_section_loaded',
] as const;

/** Sends an interaction. An unknown name is refused, with a line in the log. */
export function sendVbcUserInteractionEvent(name: string): void {
  if (USER_INTERACTIONS.some((known) => known === name)) {
    void vbcLogEvent({ name: 'UserInteraction', attributes: { name }, metrics: {} });
  } else {
    log.debug(`Wrong VBCUIEvent : ${name}`);
  }
}

const TRACKING_IDS = 90_000;
const trackingIds = new Map<string, string>();
let latestTrackingId: string | undefined;

/**
 * Gives an id that connects the events of a capture's session. It stays the same as long as the
 * application runs.
 */
export function getTrackingId(sessionId: string): string {
  const known = trackingIds.get(sessionId);
  if (known !== undefined) return known;

  latestTrackingId = String(Math.floor(Math.random() * TRACKING_IDS));
  trackingIds.set(sessionId, latestTrackingId);
  return latestTrackingId;
}

/** The last id that `getTrackingId` has created. */
export const getLatestTrackingId = (): string | undefined => latestTrackingId;
