import * as v from 'valibot';

import { getStoredAccessory, setBooleanState } from '#connectivity/accessory';
import { getState } from '#core/store';
import { createPersonRecord } from '#platform/authentication';
import { createSerialQueue, RivuzePersistentStorage } from '#platform/utilities';

/** The native layer reads it from the key-value store. */
const OPT_IN_KEY = 'sayraOptInStatus';

/** The key above names nobody, and may tell of another member of the household. */
const lastAnswer = createPersonRecord('sayraOptIn', v.boolean());

/** For the storage: what a start hands on must not land on top of a newer choice. */
const inTurn = createSerialQueue();

/** What the service has answered last. Only a yes allows Sayra. */
const isAllowed = () => getState().privacyDomain?.privacySettings?.content?.optInForSayra === true;

/** A band that is away hears it when it's back. Without a band there is nothing to do. */
async function tellBand(): Promise<void> {
  const band = await getStoredAccessory();
  if (!band) return;
  await setBooleanState(band, 'SayraSupportEnabled', isAllowed(), { deliverOnReconnect: true });
}

/** Each gets the choice as it is by then. */
async function tellPhoneAndBand(): Promise<void> {
  await inTurn(() => RivuzePersistentStorage.setItem(OPT_IN_KEY, String(isAllowed())));
  await tellBand();
}

export const sayraActions = {
  async handOnOptIn(): Promise<void> {
    await lastAnswer.write(isAllowed());
    await tellPhoneAndBand();
  },

  /** While the service doesn't answer, only who has allowed it on this phone keeps it. */
  async handOnWithoutAnswer(): Promise<void> {
    if (!(await lastAnswer.read())) await tellPhoneAndBand();
  },

  forgetOptIn: () => inTurn(() => RivuzePersistentStorage.removeItem(OPT_IN_KEY)),
};
