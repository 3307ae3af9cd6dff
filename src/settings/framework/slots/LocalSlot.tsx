import { useState } from 'react';

import type { SlotId, SlotPlacement } from '../placements/Placement';
import type { WidgetRecord } from '../rendering/WidgetRecord';
import { SettingsSlotView, type SlotStyleProps } from './SettingsSlotView';

interface LocalSlotProps extends SlotId, SlotStyleProps {
  widgetList: readonly WidgetRecord[];
}

/**
 * Keeps the same object while its content is the same, so that callers may create the list while
 * drawing.
 */
function useUnchanged(placement: SlotPlacement): SlotPlacement {
  const text = JSON.stringify(placement);
  const [kept, keep] = useState({ text, placement });
  if (kept.text !== text) keep({ text, placement });
  return kept.placement;
}

/** Draws widgets from the screen's own records. It works without a menu or a registration. */
export function LocalSlot({ pageId, slotName, widgetList, itemContainerStyle }: LocalSlotProps) {
  const placementProvider = `LocalSlot-${pageId}-${slotName}`;
  const placement = useUnchanged({
    pageId,
    slotName,
    widgetPlacements: widgetList.map((widget) => ({ placementProvider, widget })),
  });

  return (
    <SettingsSlotView
      // Other widgets don't get these ones' shared states. Otherwise, an open sheet would return by
      // itself.
      key={widgetList.map(({ name }) => name).join()}
      slotPlacement={placement}
      itemContainerStyle={itemContainerStyle}
    />
  );
}
