import { createEventLogger } from '#platform/analytics';
import { createLatencyHelpers } from '#platform/metrics';

export const vbcLogEvent = createEventLogger();

/** Whoever opens a page starts the timers of that way in, and the page stops them. */
export const vbcMetricsRecorder = createLatencyHelpers({
  serviceName: 'RivuzeAppVbc',
  metrics: {
    vbc_landing_page_render_kpi: [],
    vbc_landing_page_first_render_kpi: [],
    VBCTakeScanToCF: [],
    vbc_landing_page_focus_from_tab_navigation: [],
    // These two have the session's id as their key.
    vbc_bodymodel_user_perceived_latency: [],
    vbc_vbf_user_perceived_latency: [],
    vbc_get_feature_treatments_latency: [],
  },
});

export type VbcUserInteraction =
  | 'vbc_result_learn_more'
  | 'vbc_progress_toggle_25days_5days'
  | 'vbc_accuracy_education_carousel'
  | 'vbc_score_detail_education_carousel'
  | 'vbc_whr_detail_education_carousel'
  | 'vbc_body_model_fat'
  | 'vbc_body_model_weight'
  | 'vbc_progress_trends_chart_change_weight_fat'
  | 'vbc_whr_section_loaded';

/** Not built yet. Any other name is refused, with a line in the log. */
export function sendVbcUserInteractionEvent(_name: string): void {}

/** Not built yet. The same text for a capture's session as long as the application runs. */
export function getTrackingId(_sessionId: string): string {
  return '0';
}

/** Not built yet. The one that `getTrackingId` drew last. */
export function getLatestTrackingId(): string | undefined {
  return undefined;
}
