import * as v from 'valibot';

import { ZPXVersionedObject } from '#presentation/schema';

import { type Slot, slotKeyOf } from './Slot';

/** A widget as it travels and is stored: `payload` is the JSON text of its record. */
export const SerializedWidgetPlacement = v.object({
  placementProvider: v.string(),
  widget: v.object({ widgetName: v.string(), widgetVersion: v.number(), payload: v.string() }),
});
export type SerializedWidgetPlacement = v.InferOutput<typeof SerializedWidgetPlacement>;

/** What an inline strategy has placed: the record itself. */
interface InlineWidgetPlacement {
  placementProvider: string;
  widget: ZPXVersionedObject;
}

/** Stands where the service sent something of the wrong form, and becomes a failed widget. */
interface MalformedWidgetPlacement {
  placementProvider?: undefined;
  widget: Error;
}

export type WidgetPlacement =
  | SerializedWidgetPlacement
  | InlineWidgetPlacement
  | MalformedWidgetPlacement;

export interface Placement extends Slot {
  widgetPlacements: readonly WidgetPlacement[];
}

export function isSerialized(placed: WidgetPlacement): placed is SerializedWidgetPlacement {
  return !(placed.widget instanceof ZPXVersionedObject || placed.widget instanceof Error);
}

/** One placement for each slot, with its widgets in the order in which they came. */
export function aggregatePlacements(placements: readonly Placement[]): Placement[] {
  const bySlot = new Map<string, Placement>();
  for (const placement of placements) {
    const key = slotKeyOf(placement);
    const earlier = bySlot.get(key)?.widgetPlacements ?? [];
    bySlot.set(key, {
      ...placement,
      widgetPlacements: [...earlier, ...placement.widgetPlacements],
    });
  }
  return [...bySlot.values()];
}
