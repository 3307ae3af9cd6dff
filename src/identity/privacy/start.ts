import { forgetReceipt, privacyMetrics } from '#identity/privacy-common';
import { rememberPerson } from '#platform/authentication';
import { getSurveyHost, setCookies } from '#settings/survey-cookies';

import { leaveAfterDeletion } from './requests/deletion';
import { getPrivacySettings } from './requests/privacySettings';
import { sayraActions } from './requests/sayraActions';

export const privacyLifecycleHandler = {
  async onMainExperience(): Promise<void> {
    await leaveAfterDeletion();
    const isSamePerson = rememberPerson();
    try {
      await privacyMetrics.decorateAsync('onPrivacyMainExperience')(getPrivacySettings)();
    } finally {
      // This also runs if the settings can't be loaded, as the band may still have another person's
      // permission.
      if (isSamePerson()) await sayraActions.handOnOptIn();
    }
  },

  /** Deletes what the next person would inherit. */
  async onLogout(): Promise<void> {
    await Promise.all([
      sayraActions.forgetOptIn(),
      forgetReceipt(),
      // The survey's cookies are deleted, as they contain the band's serial number.
      setCookies(getSurveyHost()),
    ]);
  },
};
