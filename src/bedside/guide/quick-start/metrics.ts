import { createMetrics } from '#platform/metrics';

export const quickStartGuideMetrics = createMetrics({
  serviceName: 'NocturoQuickStartGuide',
  metrics: {
    DeviceSettingsPress: ['Count'],
    OrvelSupportPress: ['Count'],
    CustomerSupportPress: ['Count'],
    HeaderBackButtonPress: ['Count'],
    VisitedSleepInterference: ['Count'],
    VisitedQSG: ['Count'],
    TimeSpentOnSleepInterference: ['Duration'],
    TimeSpentOnQSG: ['Duration'],
  },
});
