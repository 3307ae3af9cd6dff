import { privacyMetrics } from '#identity/privacy-common';
import { rememberPerson } from '#platform/authentication';
import { getSurveyHost, setCookies } from '#settings/survey-cookies';

import { getPrivacySettings } from './requests/privacySettings';
import { sayraActions } from './requests/sayraActions';

export const privacyLifecycleHandler = {
  async onMainExperience(): Promise<void> {
    const isSamePerson = rememberPerson();
    try {
      await privacyMetrics.decorateAsync('onPrivacyMainExperience')(getPrivacySettings)();
    } finally {
      // Without an answer too: the band may come from somebody who had allowed it.
      if (isSamePerson()) await sayraActions.handOnOptIn();
    }
  },

  /** A next person who has made no choice yet would inherit this one's. */
  async onLogout(): Promise<void> {
    await Promise.all([
      sayraActions.forgetOptIn(),
      // The survey's cookies name the band by its serial number.
      setCookies(getSurveyHost()),
    ]);
  },
};
