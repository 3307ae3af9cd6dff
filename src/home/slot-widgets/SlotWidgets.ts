import type { ReactElement } from 'react';

import { getImpressionWrapper, hasTopLevelImpression } from '#home/cards';
import {
  QMTR_REGEX_PATTERN,
  sanitizeString,
  type SlotWidgetResult,
  type WidgetEntry,
} from '#presentation/client';

import { SlotWidgetMap, type SlotKey } from './SlotWidgetMap';
import { WidgetWrapperComponent, type WidgetWrapperProps } from './WidgetWrapperComponent';

export type RenderedSlot = SlotWidgetResult<ReactElement>;

/** A widget whose `data` is an entry for the kit's page list. */
export type WidgetListItem = WidgetEntry<{
  component: typeof WidgetWrapperComponent;
  key: string;
  data: WidgetWrapperProps;
}>;

export interface DrawingOptions {
  /**
   * Passes on an error that a widget throws while it is drawn. By default, such a widget takes no
   * room.
   */
  shouldThrowRenderErrors?: boolean;
  /** Logs the impressions of the list items. The feed doesn't need this, as it logs them itself. */
  shouldLogImpressions?: boolean;
}

function toListItem(
  { pageId, slotName }: SlotKey,
  entry: WidgetEntry<ReactElement>,
  position: number,
  { shouldThrowRenderErrors = false, shouldLogImpressions }: DrawingOptions,
): WidgetListItem {
  const { data: element, identifiableMetadata, analyticsMetadata } = entry;
  const key =
    sanitizeString(QMTR_REGEX_PATTERN, identifiableMetadata?.widgetId ?? '') ||
    `${pageId}-${slotName}-widget-${position}`;
  const widget =
    shouldLogImpressions && hasTopLevelImpression(analyticsMetadata)
      ? getImpressionWrapper({ itemKey: key, widget: element, analyticsMetadata })
      : element;

  return {
    ...entry,
    data: {
      component: WidgetWrapperComponent,
      key,
      data: { data: { widget, shouldThrowRenderErrors, pageId, slotName, widgetId: key } },
    },
  };
}

/** The widgets that a request has brought, by slot. Each view is the same object at every call. */
export class SlotWidgets {
  private readonly elements = new SlotWidgetMap<RenderedSlot>();
  private readonly listItems = new SlotWidgetMap<SlotKey & { widgets: WidgetListItem[] }>();

  constructor(slots: readonly RenderedSlot[], options: DrawingOptions = {}) {
    for (const slot of slots) {
      const { pageId, slotName } = slot;
      const widgets = slot.widgets.map((entry, index) => toListItem(slot, entry, index, options));
      this.elements.set(slot, slot);
      this.listItems.set(slot, { pageId, slotName, widgets });
    }
  }

  /** Gives the rendered widgets without any guard, and those that failed. */
  asElements() {
    return this.elements;
  }

  asScrollingPageListItems() {
    return this.listItems;
  }
}
