import { SlotWidgetMap } from './SlotWidgetMap';
import type { RenderedSlot } from './SlotWidgets';

/** A slot may come several times, once from each of its sources. This joins them. */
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
