import { getState } from '#core/store';
import { forgetDataDownload, privacyMetrics } from '#identity/privacy-common';
import { Log } from '#platform/utilities';

import { getPrivacySettings } from './requests/privacySettings';
import { sayraActions } from './requests/sayraActions';

export const privacyLifecycleHandler = {
  async onMainExperience(): Promise<void> {
    await privacyMetrics.decorateAsync('onPrivacyMainExperience')(getPrivacySettings)();

    const optIn = getState().privacyDomain?.privacySettings?.content?.optInForSayra;
    if (optIn === undefined) {
      Log.warn(
        'SayraForOrvel',
        'Failed to obtain Sayra opt-in status from MORVA on main experience.',
      );
      return;
    }
    await sayraActions.persistSayraOptInStatusOnNative(optIn);
    await sayraActions.updateEnableSayraSupportOnAccessory(optIn);
  },

  /** A next person who has made no choice yet would inherit this one's. */
  async onLogout(): Promise<void> {
    await Promise.all([sayraActions.forgetSayraOptInStatusOnNative(), forgetDataDownload()]);
  },
};
