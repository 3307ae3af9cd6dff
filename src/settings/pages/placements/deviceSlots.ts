import { SettingsManager, type RefreshTrigger } from '#settings/framework';

import type { calling } from './calling';

const triggers: RefreshTrigger[] = [];

/** For a slot whose widgets depend on which devices the person has. */
export function fillDeviceSlot(
  pageId: string,
  slotName: string,
  provider: ReturnType<typeof calling>,
): void {
  triggers.push(SettingsManager.getInstance().registerPlacement(pageId, slotName, provider));
}

export function refreshDeviceSlots(): void {
  for (const trigger of triggers) trigger();
}
