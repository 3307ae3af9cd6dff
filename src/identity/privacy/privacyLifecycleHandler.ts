import { getState } from '#core/store';
import { forgetDataDownload, privacyMetrics } from '#identity/privacy-common';
import { getSurveyHost, setCookies } from '#settings/survey-cookies';

import { getPrivacySettings } from './requests/privacySettings';
import { sayraActions } from './requests/sayraActions';

export const privacyLifecycleHandler = {
  async onMainExperience(): Promise<void> {
    await privacyMetrics.decorateAsync('onPrivacyMainExperience')(getPrivacySettings)();

    // Who hasn't chosen has allowed nothing, though the band may come from somebody who had.
    const optIn = getState().privacyDomain?.privacySettings?.content?.optInForSayra === true;
    await sayraActions.persistSayraOptInStatusOnNative(optIn);
    await sayraActions.updateEnableSayraSupportOnAccessory(optIn);
  },

  /** A next person who has made no choice yet would inherit this one's. */
  async onLogout(): Promise<void> {
    await Promise.all([
      sayraActions.forgetSayraOptInStatusOnNative(),
      forgetDataDownload(),
      // The survey's cookies name the band by its serial number.
      setCookies(getSurveyHost()),
    ]);
  },
};
