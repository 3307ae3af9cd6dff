import { createMetrics } from '#platform/metrics';

const RESOLUTION = ['ExecutionTime', 'Success'] as const;

export const settingsMetrics = createMetrics({
  serviceName: 'RivuzeSettingsManager',
  metrics: {
    resolveProvider: RESOLUTION,
    resolveStrategy: RESOLUTION,
    getPlacements: RESOLUTION,
    transformPayload: [
      'SuccessRate',
      'WidgetNotFoundError',
      'PayloadRejectedError',
      'UnknownError',
    ],
    renderWidget: ['SuccessRate', 'WidgetNotFoundError', 'RenderError', 'UnknownError'],
  },
});
