import { useSettingsMenuManagedSlotPlacementState } from './SettingsMenu';
import { SettingsSlotView, type SlotStyleProps } from './SettingsSlotView';

export interface SettingsSlotProps<Name extends string = string> extends SlotStyleProps {
  slotName: Name;
}

/** Shows what the domains have placed in this slot of the enclosing menu's page. */
export function SettingsSlot({ slotName, itemContainerStyle }: SettingsSlotProps) {
  const placement = useSettingsMenuManagedSlotPlacementState(slotName);
  if (!placement) return null;

  return <SettingsSlotView slotPlacement={placement} itemContainerStyle={itemContainerStyle} />;
}
