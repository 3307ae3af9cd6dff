import { RivuzePersistentStorage } from '#platform/utilities';

const TOOLTIP_KEY = 'showDeviceCardTooltip';

/** The device card's tooltip has been seen. */
export async function setFirstTimeDeviceCardTooltip(): Promise<void> {
  await RivuzePersistentStorage.setItem(TOOLTIP_KEY, 'false');
}

/** Whether it is still to be shown. */
export async function getFirstTimeSunsetSimulationTooltip(): Promise<boolean> {
  return (await RivuzePersistentStorage.getItem(TOOLTIP_KEY)) === null;
}
