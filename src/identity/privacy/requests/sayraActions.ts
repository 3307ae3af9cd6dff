import { getStoredAccessory, setBooleanState } from '#connectivity/accessory';
import { RivuzePersistentStorage } from '#platform/utilities';

/** The native layer reads it from the key-value store. */
const OPT_IN_KEY = 'sayraOptInStatus';

export const sayraActions = {
  persistSayraOptInStatusOnNative: (optIn: boolean) =>
    RivuzePersistentStorage.setItem(OPT_IN_KEY, String(optIn)),

  forgetSayraOptInStatusOnNative: () => RivuzePersistentStorage.removeItem(OPT_IN_KEY),

  /** A band that is away hears it when it's back. Without a band there is nothing to do. */
  async updateEnableSayraSupportOnAccessory(optIn: boolean): Promise<void> {
    const band = await getStoredAccessory();
    if (!band) return;
    await setBooleanState(band, 'SayraSupportEnabled', optIn, { deliverOnReconnect: true });
  },
};
