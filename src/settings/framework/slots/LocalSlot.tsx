import { useState } from 'react';

import type { SlotId, SlotPlacement } from '../placements/Placement';
import type { WidgetRecord } from '../rendering/WidgetRecord';
import { SettingsSlotView, type SlotStyleProps } from './SettingsSlotView';

interface LocalSlotProps extends SlotId, SlotStyleProps {
  widgetList: readonly WidgetRecord[];
}

/** The same object for as long as it says the same, so that a list may be made while drawing. */
function useUnchanged(placement: SlotPlacement): SlotPlacement {
  const text = JSON.stringify(placement);
  const [kept, keep] = useState({ text, placement });
  if (kept.text !== text) keep({ text, placement });
  return kept.placement;
}

/** Draws records that the screen holds itself. It needs no menu, and nothing registered for it. */
export function LocalSlot({ pageId, slotName, widgetList, itemContainerStyle }: LocalSlotProps) {
  const placementProvider = `LocalSlot-${pageId}-${slotName}`;
  const placement = useUnchanged({
    pageId,
    slotName,
    widgetPlacements: widgetList.map((widget) => ({ placementProvider, widget })),
  });

  return <SettingsSlotView slotPlacement={placement} itemContainerStyle={itemContainerStyle} />;
}
