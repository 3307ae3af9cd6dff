import {
  getAccessoryStatusAndUpdateStatum,
  getBooleanState,
  getStoredAccessory,
  setBooleanState,
} from '#connectivity/accessory';
import { getState } from '#core/store';
import { createSerialQueue, RivuzePersistentStorage } from '#platform/utilities';

/** The native layer reads it from the key-value store. */
const OPT_IN_KEY = 'sayraOptInStatus';
/** The band's own. */
const STATE = 'SayraSupportEnabled';

/** For the storage: what a start hands on must not land on top of a newer choice. */
const inTurn = createSerialQueue();

/** What the service has answered last. */
const getChoice = () => getState().privacyDomain?.privacySettings?.content;

/** Only a yes allows Sayra. */
const isAllowed = () => getChoice()?.optInForSayra === true;

/**
 * Has the band hold the choice, which it may have missed while it was away, or had otherwise from another
 * phone. One that isn't there is compared when it's back.
 */
async function matchBand(): Promise<void> {
  const band = await getStoredAccessory();
  if (!band || (await getAccessoryStatusAndUpdateStatum(band)) !== 'Connected') return;
  const held = await getBooleanState(band, STATE).catch(() => undefined);
  if (held !== isAllowed()) await setBooleanState(band, STATE, isAllowed());
}

export const sayraActions = {
  /** Phone and band each get the choice as it is by then. */
  async handOnOptIn(): Promise<void> {
    await inTurn(() => RivuzePersistentStorage.setItem(OPT_IN_KEY, String(isAllowed())));
    await matchBand();
  },

  /** Before the choice is known, the start is still to hand it on. */
  async onBandConnected(): Promise<void> {
    if (getChoice()) await matchBand();
  },

  forgetOptIn: () => inTurn(() => RivuzePersistentStorage.removeItem(OPT_IN_KEY)),
};
