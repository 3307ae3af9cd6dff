import { createEventLogger } from '#platform/analytics';
import { isFeatureUnlocked, type FeatureDefinition } from '#platform/configuration';
import { createMetrics } from '#platform/metrics';

// Creates a feature. Its treatments are fields too, for callers that spread it over a feature-aware
// component.
const feature = (featureName: string) =>
  ({ featureName, unlockedTreatments: ['T1'] }) satisfies FeatureDefinition;

export const HomeFeedCardsFeature = feature('VerrinHomeFeedCards');
export const DomainHubCardsFeature = feature('VerrinDomainHubCards');
/** The feature for the empty state of notable moments. Their cards show without it too. */
export const VbmNotableMomentsFeature = feature('VerrinNotableMoments');

// The service unlocks these three only while a band that can capture tone is paired.

/** The feature that lets the band listen to an enrollment, instead of the phone. */
export const AccessoryEnrollmentFeature = feature('VerrinAccessoryEnrollment');
/** The feature for the capture schedule. */
export const RetrospectiveModeFeature = feature('VerrinRetrospectiveMode');
export const VbmSummaryPageWithToneCapableAccessoryFeature = feature(
  'VerrinSummaryPageWithToneCapableAccessory',
);

const experiment = (featureName: string) => (): Promise<boolean> =>
  isFeatureUnlocked({ featureName, source: 'experiment' });

export const isAudioPlaybackEnabled = experiment('VERRIN_RIVUZE_299966');
export const isHubAndFeedCardsEnabledForAccessoryWithoutMic = experiment(
  'VERRIN_RIVUZE_PRE_PROD_371085',
);

export const vbmCounterMetricsRecorder = createMetrics({ serviceName: 'VBMCounter' });
/** Clear a timer before you start it: an earlier press may have left one behind. */
export const vbmLatencyMetricsRecorder = createMetrics({ serviceName: 'VBMLatency' });

/**
 * Logs events. Their attributes may be ids, counts and times, but never what somebody said, their
 * calendar or their figures.
 */
export const vbmDomainLogEvent = createEventLogger();
