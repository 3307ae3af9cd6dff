import { getRivuzeDataSource } from '#connectivity/profile';
import { BetaFeatureGatingClient } from '#platform/configuration';
import { DataSourceType } from '#platform/health-data';
import { recordSuccessRate } from '#platform/metrics';
import { createLogger, isStoreBuild } from '#platform/utilities';

import { vbcSpecificFeatures } from '../features';

const log = createLogger('VBC_DATA_SOURCE');

type GrantedFeatures = Record<string, 'true'>;

/** Lists the beta features that the person has, in their order. */
export async function getWhitelistedVbcFeatures(): Promise<GrantedFeatures> {
  const granted: GrantedFeatures = {};
  if (!isStoreBuild()) {
    for (const name of vbcSpecificFeatures) {
      if (await BetaFeatureGatingClient.hasAccessToFeature(name)) granted[name] = 'true';
    }
  }
  recordSuccessRate('vbc.featureAnalytics.getWhitelistedVbcFeatures', 1);
  return granted;
}

export interface VbcDataSource {
  identifier: string;
  type: DataSourceType;
  softwareMetadata: {
    version: string;
    platform: string;
    platformVersion: string;
    algorithmVersion: { algorithm: string; version: string }[];
  };
}

/** Describes the source of a scan for its record. */
export function createVbcDataSource(isTrainerEnabled: boolean): VbcDataSource {
  const algorithmVersion = isTrainerEnabled ? [{ algorithm: 'Trainer', version: 'enabled' }] : [];
  log.info(`algorithmVersion: ${algorithmVersion[0]?.algorithm ?? 'none'}`);

  return {
    // All scans share one source, whichever phone took them.
    identifier: DataSourceType.Rivuze,
    type: DataSourceType.Rivuze,
    softwareMetadata: { ...getRivuzeDataSource().softwareMetadata, algorithmVersion },
  };
}
