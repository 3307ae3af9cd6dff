import type { SlotPlacement } from '../placements/Placement';
import { createPayloadTransformer } from './createPayloadTransformer';
import { createWidgetModelStore } from './createWidgetModelStore';
import { createWidgetRenderer } from './createWidgetRenderer';

/** Creates a registry of widgets, with functions that turn their records into elements. */
export function makeManager() {
  const widgetModels = createWidgetModelStore();
  const transformer = createPayloadTransformer(widgetModels);
  const renderer = createWidgetRenderer(widgetModels);

  return {
    registerWidget: widgetModels.set,
    ...transformer,
    ...renderer,
    resolveWidgets: (slots: readonly SlotPlacement[]) =>
      renderer.renderWidgets(transformer.transformPayloads(slots)),
  };
}
