import { createMetrics, DECORATED_METRICS } from '#platform/metrics';

const OPERATIONS = [
  'getPartnerLinkStatuses',
  'getPartnerLinkInfo',
  'getAuthorizationCallbackUrl',
  'deauthorize',
  'updateEntitlements',
] as const;

export type Operation = (typeof OPERATIONS)[number];

export const thirdPartyQueryMetricsRecorder = createMetrics({
  serviceName: 'ThirdPartyQueries',
  metrics: Object.fromEntries(OPERATIONS.map((operation) => [operation, DECORATED_METRICS])),
});

export const thirdPartyMetricsRecorder = createMetrics({
  serviceName: 'RivuzeThirdPartyModule',
  metrics: {
    PageLoadError: ['ListPageLoadingError', 'LinkPageLoadingError'],
    PartnerUnlinkRequest: [''],
    AccountLinkingError: ['EntitlementsNotMatchedWithPartner'],
    AccountLinkingCallRetry: OPERATIONS,
    AccountLinkingCallTimeout: OPERATIONS,
    AccountLinkingResponse: OPERATIONS,
    AccountLinkingUnknownResponse: OPERATIONS,
    AccountLinkingCallFailure: OPERATIONS,
  },
});

export const thirdPartyHealthDataMetrics = createMetrics({ serviceName: 'ThirdPartyHealthData' });
