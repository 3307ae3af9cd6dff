import {
  getAccessoryStatusAndUpdateStatum,
  getBooleanState,
  getStoredAccessory,
  setBooleanState,
} from '#connectivity/accessory';
import { getState } from '#core/store';
import {
  createSerialQueue,
  executeWithTimeout,
  RivuzePersistentStorage,
} from '#platform/utilities';

/** The key of the choice, which the native layer reads from the key-value store. */
const OPT_IN_KEY = 'sayraOptInStatus';
/** The name of the band's own state. */
const STATE = 'SayraSupportEnabled';

/**
 * Writes to the storage run one after another, so that an older choice can't replace a newer one.
 */
const inTurn = createSerialQueue();

/** The settings as the service last sent them. */
const getChoice = () => getState().privacyDomain?.privacySettings?.content;

/** Whether Sayra is allowed. Without a choice, it isn't. */
const isAllowed = () => getChoice()?.optInForSayra === true;

/**
 * Makes the band's state match the choice. It may have missed a change while it was away, or got
 * another one from another phone. If it isn't connected, this happens when it's back.
 */
async function matchBand(): Promise<void> {
  const band = await getStoredAccessory();
  if (!band || (await getAccessoryStatusAndUpdateStatum(band)) !== 'Connected') return;
  const held = await getBooleanState(band, STATE).catch(() => undefined);
  if (held !== isAllowed()) await setBooleanState(band, STATE, isAllowed());
}

export const sayraActions = {
  /** Passes the present choice on to the phone and the band. */
  async handOnOptIn(): Promise<void> {
    await inTurn(() => RivuzePersistentStorage.setItem(OPT_IN_KEY, String(isAllowed())));
    await executeWithTimeout(matchBand);
  },

  /** Updates the band when it connects. If the choice isn't known yet, the start does it later. */
  async onBandConnected(): Promise<void> {
    if (getChoice()) await matchBand();
  },

  forgetOptIn: () => inTurn(() => RivuzePersistentStorage.removeItem(OPT_IN_KEY)),
};
