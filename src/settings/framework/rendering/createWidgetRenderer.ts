import { createElement, type ReactElement } from 'react';

import { toError } from '#platform/utilities';

import { log } from '../log';
import type { SlotId } from '../placements/Placement';
import { settingsMetrics } from '../settingsMetrics';
import type { TransformedSlot } from './createPayloadTransformer';
import type { WidgetModelStore } from './createWidgetModelStore';
import { counterFor, RenderError } from './errors';
import type { ParsedWidget, WidgetPosition, WidgetProps } from './WidgetModel';

export interface RenderedWidget {
  key: string;
  renderable: ReactElement;
}

/**
 * Converts props to elements. Errors that a component throws while it's drawn aren't caught here.
 */
export function createWidgetRenderer(widgetModels: WidgetModelStore) {
  function elementOf({ id, uniqueKey, renderingProps }: WidgetProps, isSeparatorEnabled: boolean) {
    const { Component } = widgetModels.get(id);
    try {
      return createElement(Component, { ...renderingProps, key: uniqueKey, isSeparatorEnabled });
    } catch (error) {
      throw new RenderError(id, error);
    }
  }

  function renderWidget(
    { pageId, slotName }: SlotId,
    widget: WidgetProps,
    isSeparatorEnabled: boolean,
  ): RenderedWidget | undefined {
    try {
      const renderable = elementOf(widget, isSeparatorEnabled);
      settingsMetrics.recordCounter('renderWidget', 'SuccessRate', 1);
      return { key: widget.uniqueKey, renderable };
    } catch (thrown) {
      const error = toError(thrown);
      settingsMetrics.recordCounter('renderWidget', counterFor(error));
      settingsMetrics.recordCounter(`renderWidget.${pageId}.${slotName}`, counterFor(error));
      log.error(`Error when rendering widget in "${pageId}"@"${slotName}": ${error.message}`);
      settingsMetrics.recordCounter('renderWidget', 'SuccessRate', 0);
      return undefined;
    }
  }

  function renderWidgetsForSlot(slot: TransformedSlot): RenderedWidget[] {
    const last = slot.widgets.length - 1;
    return slot.widgets.flatMap((widget, index) => renderWidget(slot, widget, index < last) ?? []);
  }

  function renderWidgets(slots: readonly TransformedSlot[]) {
    return slots.map((slot) => ({ ...slot, resolvedWidgets: renderWidgetsForSlot(slot) }));
  }

  /** Draws a widget outside any slot. It throws errors that a slot would only log. */
  function Widget({ id, data, isSeparatorEnabled }: ParsedWidget & Partial<WidgetPosition>) {
    const widget = widgetModels.get(id).transformPayload({ id, data });
    return elementOf(widget, isSeparatorEnabled ?? false);
  }

  return { renderWidget, renderWidgetsForSlot, renderWidgets, Widget };
}
