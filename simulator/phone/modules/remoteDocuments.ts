import { bodyScanConfiguration } from '#simulator/cloud';

/** What the configuration service has published at first. A domain adds the keys that it reads. */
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
  'RivuzeVbm-1.0': {},
  'RivuzeVbc-1.0': bodyScanConfiguration,
  'RivuzeBrask-1.0': {},
  'RivuzeAiw-1.0': {},
};

const appIdOf = (stage: string) =>
  `resource:simulated:remote-config:test-1:123456789012:appConfig:Rivuze_${stage}`;

/** The configuration applications that a build can follow. */
export const remoteConfigurationSettings = {
  remoteConfigurationBetaAppId: appIdOf('Beta'),
  remoteConfigurationGammaAppId: appIdOf('Gamma'),
  remoteConfigurationProdAppId: appIdOf('Prod'),
};
