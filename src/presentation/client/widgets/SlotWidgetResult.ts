import type { AnalyticsMetadata, SlotLayoutMetadata } from '#home/contract';
import type { ZPXVersionedObject } from '#presentation/schema';

import type { Slot } from '../Slot';

/**
 * A widget as a record, or as the element that was drawn from it. The metadata come from the
 * record's traits.
 */
export interface WidgetEntry<Data = ZPXVersionedObject> {
  data: Data;
  identifiableMetadata?: { widgetId: string };
  analyticsMetadata?: AnalyticsMetadata;
  slotLayoutMetadata?: Pick<SlotLayoutMetadata, 'level' | 'priority' | 'impression'>;
}

export interface WidgetFailure {
  debugMessage: string;
  error: Error;
}

/** `SlotWidgetResult` holds records, `SlotWidgetResult<ReactElement>` rendered widgets. */
export interface SlotWidgetResult<Data = ZPXVersionedObject> extends Slot {
  widgets: WidgetEntry<Data>[];
  failedWidgets: WidgetFailure[];
}
