import { createMetrics } from '#platform/metrics';

export const DataManagementMetrics = createMetrics({ serviceName: 'RiDezDataManagement' });
