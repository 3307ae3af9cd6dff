import type { ReactNode } from 'react';

import { useSettingsMenuManagedSlotPlacementState } from './SettingsMenu';
import { SettingsSlotView, type SlotStyleProps } from './SettingsSlotView';

export interface SettingsSlotProps<Name extends string = string> extends SlotStyleProps {
  slotName: Name;
  /** Shows if it's known that the slot is empty. */
  whenEmpty?: ReactNode;
}

/** Shows what the domains have placed in this slot of the enclosing menu's page. */
export function SettingsSlot({ slotName, whenEmpty, itemContainerStyle }: SettingsSlotProps) {
  const placement = useSettingsMenuManagedSlotPlacementState(slotName);
  if (!placement) return null;
  if (placement.widgetPlacements.length === 0 && !placement.isIncomplete) return whenEmpty;

  return <SettingsSlotView slotPlacement={placement} itemContainerStyle={itemContainerStyle} />;
}
