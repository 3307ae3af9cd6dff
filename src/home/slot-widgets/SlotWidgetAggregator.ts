import { SlotWidgetMap } from './SlotWidgetMap';
import type { RenderedSlot } from './SlotWidgets';

/** Joins the results of a slot, which may come from several sources. */
export class SlotWidgetAggregator {
  private readonly slots = new SlotWidgetMap<RenderedSlot>();

  addSlotWidget(slot: RenderedSlot): void {
    const earlier = this.slots.get(slot);
    this.slots.set(slot, {
      ...slot,
      widgets: [...(earlier?.widgets ?? []), ...slot.widgets],
      failedWidgets: [...(earlier?.failedWidgets ?? []), ...slot.failedWidgets],
    });
  }

  getAllSlotWidgets(): RenderedSlot[] {
    return this.slots.values();
  }
}
