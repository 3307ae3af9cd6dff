import { memo, useEffect, type ReactElement } from 'react';

import { RenderGuard } from '#home/cards';
import { metricsRecorder, schemalessMetricsRecorder, slotWidgetsLog } from '#home/feed';

import type { SlotKey } from './SlotWidgetMap';

const METHOD = 'widgetRendered';

export interface WidgetWrapperProps {
  data: SlotKey & { widget: ReactElement; widgetId: string; shouldThrowRenderErrors?: boolean };
}

/** Counts errors. Each widget that is shown counts 0, so that there is a rate. */
function countErrors(pageId: string, slotName: string, errors: number): void {
  metricsRecorder.recordCounter(METHOD, 'Error', errors);
  schemalessMetricsRecorder.recordCounter(`${METHOD}:${pageId}`, 'Error', errors);
  schemalessMetricsRecorder.recordCounter(`${METHOD}:${pageId}:${slotName}`, 'Error', errors);
}

export const WidgetWrapperComponent = memo(function WidgetWrapper({ data }: WidgetWrapperProps) {
  const { widget, widgetId, pageId, slotName, shouldThrowRenderErrors } = data;

  useEffect(() => countErrors(pageId, slotName, 0), [pageId, slotName]);

  function onError(error: Error, componentStack: string) {
    slotWidgetsLog.error(
      `[WidgetWrapperComponent] component for widget ID(${widgetId}) threw error: ` +
        `${error.message}. ${componentStack}`,
    );
    countErrors(pageId, slotName, 1);
    if (shouldThrowRenderErrors) throw error;
  }

  return (
    <RenderGuard source={widget} onError={onError}>
      {widget}
    </RenderGuard>
  );
});
