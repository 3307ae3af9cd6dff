import { createEventLogger } from '#platform/analytics';
import { isFeatureUnlocked, type FeatureDefinition } from '#platform/configuration';
import { createMetrics } from '#platform/metrics';

// The treatments stand here too, for those who spread a feature over a feature-aware component.
const feature = (featureName: string) =>
  ({ featureName, unlockedTreatments: ['T1'] }) satisfies FeatureDefinition;

export const HomeFeedCardsFeature = feature('VerrinHomeFeedCards');
export const DomainHubCardsFeature = feature('VerrinDomainHubCards');
/** The empty state of the notable moments. Cards show without it too. */
export const VbmNotableMomentsFeature = feature('VerrinNotableMoments');

// The service unlocks these three only while a band that can capture tone is paired.

/** The band listens to the enrolment. Without it the phone does. */
export const AccessoryEnrollmentFeature = feature('VerrinAccessoryEnrollment');
/** The capture schedule. */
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

/** Takes ids, counts and times, never what somebody said, their calendar or their figures. */
export const vbmDomainLogEvent = createEventLogger();
