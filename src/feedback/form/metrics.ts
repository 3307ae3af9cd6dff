/*
 * Declares the metrics of the feedback form, from opening it to sending the report.
 */
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';

/**
 * The names are constants because they serve both as keys below and as arguments when counting, so
 * the two can't drift apart.
 */
export const METRICS_OPEN_FEEDBACK_FORM = 'openFeedbackForm';
export const METRICS_REQUEST_UPLOAD_LOGS = 'requestUploadLogs';
export const METRICS_NORDIX_FEEDBACK_PAGE = 'nordixFeedbackPage';
export const METRICS_API_SEND_FEEDBACK = 'feedbackApi.sendFeedback';

export const nordixFeedbackFormMetrics = createMetrics({
  serviceName: 'RivuzeFeatureGateNordixForm',
  metrics: {
    [METRICS_OPEN_FEEDBACK_FORM]: ['Called', 'NavigateToForm', 'FeedbackViaPrevia'],
    [METRICS_REQUEST_UPLOAD_LOGS]: ['RequestRosselDeviceLog', 'UploadDeviceLogsError'],
    [METRICS_NORDIX_FEEDBACK_PAGE]: [
      'Open',
      'Submit',
      'InvalidForm',
      'Success',
      'Error',
      'Retried',
    ],
    [METRICS_API_SEND_FEEDBACK]: DECORATED_METRICS,
  },
});
