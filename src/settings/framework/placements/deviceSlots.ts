import { SettingsManager } from '../SettingsManager';
import {
  printSlot,
  type CallbackStrategy,
  type PlacementProvider,
  type RefreshTrigger,
} from './Placement';

const triggersBySlot = new Map<string, RefreshTrigger>();

/** Fills a slot whose widgets depend on the person's devices. It's refreshed when those change. */
export function fillDeviceSlot(
  pageId: string,
  slotName: string,
  provider: PlacementProvider<CallbackStrategy>,
): void {
  const trigger = SettingsManager.getInstance().registerPlacement(pageId, slotName, provider);
  triggersBySlot.set(printSlot({ pageId, slotName }), trigger);
}

export function refreshDeviceSlots(): void {
  for (const trigger of triggersBySlot.values()) trigger();
}
