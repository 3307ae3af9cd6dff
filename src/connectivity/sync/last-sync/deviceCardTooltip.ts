import { RivuzePersistentStorage } from '#platform/utilities';

const TOOLTIP_KEY = 'showDeviceCardTooltip';

/** Notes that the device card's tooltip has been seen. */
export async function setFirstTimeDeviceCardTooltip(): Promise<void> {
  await RivuzePersistentStorage.setItem(TOOLTIP_KEY, 'false');
}

/** Whether the tooltip still has to be shown. */
export async function getFirstTimeSunsetSimulationTooltip(): Promise<boolean> {
  return (await RivuzePersistentStorage.getItem(TOOLTIP_KEY)) === null;
}
