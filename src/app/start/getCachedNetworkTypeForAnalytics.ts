import { networkStatusSubject } from '#platform/utilities';

export function getCachedNetworkTypeForAnalytics() {
  return { network_type: networkStatusSubject.getValue()?.type.name ?? 'Unknown' };
}
