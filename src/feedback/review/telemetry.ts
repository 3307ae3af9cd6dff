import { createEventLogger } from '#platform/analytics';
import { createMetrics, DEVICE_PIVOTS } from '#platform/metrics';
import { createLogger } from '#platform/utilities';

export const log = createLogger('CorvaneReview');

export const corvaneReviewFeatureEventLogger = createEventLogger();

export const corvaneReviewMetrics = createMetrics({
  serviceName: 'CorvaneReviewMetrics',
  pivots: DEVICE_PIVOTS,
  metrics: {
    CorvaneReviewBottomSheet: [
      'PopUpCount',
      'PressCount',
      'DismissedCount',
      'DeviceInfoError',
      'NavigateSuccess',
    ],
    CorvaneReviewSettingsSection: ['SettingsWidgetRenderCount', 'PressCount', 'NavigateSuccess'],
    CorvaneReviewGeneral: ['SuccessRate', 'NetworkError', 'NoURL'],
  },
});
