import * as v from 'valibot';

import { ZPXVersionedObject } from '#presentation/schema';

import { type Slot, slotKeyOf } from './Slot';

/** A widget in the form in which it's sent and stored: `payload` is the JSON text of its record. */
export const SerializedWidgetPlacement = v.object({
  placementProvider: v.string(),
  widget: v.object({ widgetName: v.string(), widgetVersion: v.number(), payload: v.string() }),
});
export type SerializedWidgetPlacement = v.InferOutput<typeof SerializedWidgetPlacement>;

/** A widget from an inline strategy, which contains the record itself. */
interface InlineWidgetPlacement {
  placementProvider: string;
  widget: ZPXVersionedObject;
}

/** Replaces a widget that the service sent in the wrong form. It becomes a failed widget. */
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

/** Combines placements to one for each slot. The widgets keep their order. */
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
