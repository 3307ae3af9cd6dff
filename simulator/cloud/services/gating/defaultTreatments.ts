import { devicesOf } from '#simulator/people';

/** By device type: the band without a screen, and the one with. */
const BAND_TREATMENTS: Partial<Record<string, string>> = {
  C5VJ8R3NZ6HGDE: 'T1',
  B7QK4M2XW9TPLN: 'T2',
};

/** What an account gets unless it is told otherwise. Onboarding follows the band linked last. */
export function defaultTreatments(accountId: string): Record<string, string> {
  const band = devicesOf(accountId)
    .flatMap(({ namespace }) => BAND_TREATMENTS[namespace] ?? [])
    .at(-1);

  return {
    AccessoryTextMessagesCard: 'T1',
    BleHrSharing: 'C',
    DeviceBasedHomepageExperience: 'T1',
    DomainHubDomainPriority: 'C',
    EducationTipsVideoForOrvelVistel: 'T1',
    PCAPinMigrationPhase1: 'C',
    // Each is a phase of the plan. The one after it, "T5", is the panel's to choose.
    PersonalizedFitnessPlans: 'T4',
    ShouldShowSleepEducationCards: 'T1',
    UISyncAccessoryNotConnected: 'C',
    VerrinDomainHubCards: 'T1',
    VerrinHomeFeedCards: 'T1',
    VerrinNotableMoments: 'T1',

    // Only the band without a screen can capture tone.
    VerrinAccessoryEnrollment: band === 'T1' ? 'T1' : 'C',
    VerrinRetrospectiveMode: band === 'T1' ? 'T1' : 'C',
    VerrinSummaryPageWithToneCapableAccessory: band === 'T1' ? 'T1' : 'C',

    BandSpecificOOBEWorkflows: band ? 'T1' : 'C',
    OOBEOTADeviceSpecificContent: band ?? 'C',
    OOBEPutOnBandDeviceSpecificContent: band ?? 'C',
    OOBESendProfileDataDeviceSpecificContent: band ?? 'C',
    OOBESuggestFactoryResetViewDeviceSpecificContent: band ?? 'C',
  };
}
