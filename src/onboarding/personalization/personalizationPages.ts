import type { PageTable } from '#core/manifest';
import { appDomainTrackAnalytics as track } from '#platform/analytics';

import type { PersonChoice } from './persons/PersonChoice';
import { BirthdaySetupView } from './profile/BirthdaySetupView';
import { HeightSetupView, WeightSetupView } from './profile/measureViews';
import { ProfilePrimerPage } from './profile/ProfilePrimerPage';
import { SexSetupView } from './profile/SexSetupView';
import { ProfileSelectionPage } from './selection/ProfileSelectionPage';

declare module '#core/navigation' {
  interface PageParams {
    ProfileSelection: undefined;
    // After a restart, these two pages open without a choice, for the registered person.
    ProfilePrimer: PersonChoice | undefined;
    Birthday: PersonChoice | undefined;
    Height: undefined;
    Weight: undefined;
    Sex: undefined;
  }
}

export const personalizationPages: PageTable = {
  ProfileSelection: { screen: track('oobe_profile_selection')(ProfileSelectionPage) },
  ProfilePrimer: { screen: track('oobe_profile_primer')(ProfilePrimerPage) },
  Birthday: { screen: track('oobe_input_birthday')(BirthdaySetupView) },
  Height: { screen: track('oobe_input_height')(HeightSetupView) },
  Weight: { screen: track('oobe_input_weight')(WeightSetupView) },
  Sex: { screen: track('oobe_input_gender')(SexSetupView) },
};
