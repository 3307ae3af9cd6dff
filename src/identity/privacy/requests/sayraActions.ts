import {
  getAccessoryStatusAndUpdateStatum,
  getStoredAccessory,
  setBooleanState,
} from '#connectivity/accessory';
import { getState } from '#core/store';
import { createSerialQueue, RivuzePersistentStorage } from '#platform/utilities';

/** The native layer reads it from the key-value store. */
const OPT_IN_KEY = 'sayraOptInStatus';

/** For the storage: what a start hands on must not land on top of a newer choice. */
const inTurn = createSerialQueue();

/** What the service has answered last. Only a yes allows Sayra. */
const isAllowed = () => getState().privacyDomain?.privacySettings?.content?.optInForSayra === true;

/** Whether the band has yet to hear the choice: it was away, or didn't take it. */
let isOwedToBand = false;

/** Without a band there is nothing to do. */
async function tellBand(): Promise<void> {
  const band = await getStoredAccessory();
  if (!band) return;
  isOwedToBand = true;
  if ((await getAccessoryStatusAndUpdateStatum(band)) !== 'Connected') return;
  await setBooleanState(band, 'SayraSupportEnabled', isAllowed());
  isOwedToBand = false;
}

export const sayraActions = {
  /** Phone and band each get the choice as it is by then. */
  async handOnOptIn(): Promise<void> {
    await inTurn(() => RivuzePersistentStorage.setItem(OPT_IN_KEY, String(isAllowed())));
    await tellBand();
  },

  async onBandConnected(): Promise<void> {
    if (isOwedToBand) await tellBand();
  },

  forgetOptIn: () => inTurn(() => RivuzePersistentStorage.removeItem(OPT_IN_KEY)),
};
