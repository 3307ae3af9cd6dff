import { devicesOf } from '#simulator/people';

/** Treatments by the type of the band: the one without a screen, and the one with. */
const BAND_TREATMENTS: Partial<Record<string, string>> = {
  C5VJ8R3NZ6HGDE: 'T1',
  B7QK4M2XW9TPLN: 'T2',
};

/**
 * The treatments that an account gets by default. Onboarding follows the band that was linked last.
 */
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
    // Each treatment is a phase of the plan. The panel can also choose the next one, "T5".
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
