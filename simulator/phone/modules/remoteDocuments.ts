import { bodyScanConfiguration } from '#simulator/cloud';

/**
 * The documents that the configuration service has at first. Domains add the keys that they read.
 */
export const PUBLISHED_DOCUMENTS: Record<string, object> = {
  'RivuzeHomePage-1.0': {
    cacheTimeoutMs: 1000,
    aboveTheFoldTimeoutMs: 5000,
    belowTheFoldTimeoutMs: 12_000,
    cardsDealerSetPattern: ['dynamic', 'static', 'dynamic', 'dynamic', 'static'],
    dynamicSetSlots: ['feed', 'guaranteedScheduled', 'feedDismissable', 'experimental'],
    staticSetSlots: ['education', 'tip', 'ftue', 'recommendedContent', 'scheduled', 'whatsNew'],
    blockedCardKeys: [],
    limitOfOneDomainCardPerFeedSlots: ['education'],
    featuredContentSize: 6,
  },
  'RivuzePrivacy-1.0': { PRIVACY_EDUCATION_URL: 'https://pages.simulated.test/privacy' },
  'RivuzePlatform-1.0': {
    incompatibleAndroidDevicesForOOBEPairing: [],
    incompatibleIOSDevicesForOOBEPairing: [],
  },
  'RivuzeVbm-1.0': {
    // Days of battery by the daily hours of capture. Seven hours have no row, and ten only half of
    // one.
    scheduledHoursToDouEstimates: {
      0: { lowFreq: 6, highFreq: 6 },
      1: { lowFreq: 6, highFreq: 5 },
      2: { lowFreq: 5, highFreq: 5 },
      3: { lowFreq: 5, highFreq: 4 },
      4: { lowFreq: 5, highFreq: 4 },
      5: { lowFreq: 4, highFreq: 4 },
      6: { lowFreq: 4, highFreq: 3 },
      8: { lowFreq: 3, highFreq: 2 },
      9: { lowFreq: 3, highFreq: 2 },
      10: { lowFreq: 3 },
      11: { lowFreq: 2, highFreq: 2 },
      12: { lowFreq: 2, highFreq: 1 },
      13: { lowFreq: 2, highFreq: 1 },
    },
  },
  'RivuzeVbc-1.0': bodyScanConfiguration,
  'RivuzeBrask-1.0': {
    isTransferUtilEnabled: true,
    braskClientSideTimeoutMs: 30_000,
    clientRetryTimeout: 1000,
  },
  // This document has no hosts and keys, because they are in the build.
  'RivuzeAiw-1.0': {
    maxAndroidBenchmarkMS: 80_000,
    minimalVersionIOS: '14.1',
    ARVEX_POSE_VERSION_IOS: '3.3.9',
    ARVEX_POSE_VERSION_ANDROID: '3.3.9',
    ARVEX_REPS_COUNT_VERSION_IOS: '2.2.2',
    ARVEX_REPS_COUNT_VERSION_ANDROID: '2.2.2',
    ARVEX_FORM_MODEL_VERSION_IOS: '1.3.0',
    ARVEX_FORM_MODEL_VERSION_ANDROID: '1.3.0',
    VOLUME_TRAINER: 3,
    VOLUME_MUSIC_IOS: 1.05,
    VOLUME_MUSIC_ANDROID: 0.3,
  },
};

const appIdOf = (stage: string) =>
  `resource:simulated:remote-config:test-1:123456789012:appConfig:Rivuze_${stage}`;

/** The configuration applications that a build can follow. */
export const remoteConfigurationSettings = {
  remoteConfigurationBetaAppId: appIdOf('Beta'),
  remoteConfigurationGammaAppId: appIdOf('Gamma'),
  remoteConfigurationProdAppId: appIdOf('Prod'),
};
